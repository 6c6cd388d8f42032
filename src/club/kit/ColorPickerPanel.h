#pragma once

#include "club/kit/ColorPicker.h"
#include "club/kit/KitPart.h"
#include "platform/Callback.h"
#include "presentation3d/items/PlayerModel.h"

/// Chooses one colour of a kit, in a window or on a page: the part alone, close, follows the finger.
class ColorPickerPanel : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ColorPickerPanelBehaviour)
  WIDGET(MainButton, select)
  WIDGET(ColorPicker, picker)
  WIDGET(PlayerModel, model)

 public:
  /// The callback gets the colour as hex, when it is taken. A part has colours 1 to 3.
  void SetData(const Callback<const QString&>& onColor, int palletNum, KIT_PANEL_TYPE type, const Zarvo::ClubKit& kit);
};
