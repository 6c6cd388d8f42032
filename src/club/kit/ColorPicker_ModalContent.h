#pragma once

#include "club/kit/ColorPicker.h"
#include "club/kit/KitPart.h"
#include "platform/Callback.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/modals/ModalContent.h"

struct ColorPickerModal {
  static constexpr auto modal = "ColorPicker_ModalContent";
  KIT_PANEL_TYPE type;
  int palletNum;  // which of the part's colours, 1 to 3
  Zarvo::ClubKit kit;
  Callback<const QString&> onColor;  // as hex; not when it is closed
};

/// One colour of a kit: the part alone, close, follows the finger.
class ColorPicker_ModalContent : public SceneItem, public ModalContent<ColorPickerModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ColorPicker_ModalContentBehaviour)
  WIDGET(Label, title)
  WIDGET(MainButton, select)
  WIDGET(ColorPicker, picker)
  WIDGET(PlayerModel, model)

 public:
  void Set(const ColorPickerModal& asked) override;
};
