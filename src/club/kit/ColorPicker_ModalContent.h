#pragma once

#include "club/kit/ColorPickerPanel.h"
#include "ui/modals/ModalContent.h"

struct ColorPickerModal {
  static constexpr auto modal = "ColorPicker_ModalContent";
  KIT_PANEL_TYPE type;
  int palletNum;  // which of the part's colours, 1 to 3
  Zarvo::ClubKit kit;
  Callback<const QString&> onColor;  // as hex; not when it is closed
};

/// One colour of a kit in a window of its own, which closes when it has been taken.
class ColorPicker_ModalContent : public SceneItem, public ModalContent<ColorPickerModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ColorPicker_ModalContentBehaviour)
  WIDGET(Label, title)
  WIDGET(ColorPickerPanel, panel)

 public:
  void Set(const ColorPickerModal& asked) override;
};
