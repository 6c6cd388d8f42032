#pragma once

#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// A button with the flag of what it stands for.
class FlagButton : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(FlagButtonBehaviour)
  WIDGET(Picture, flag)

 public:
  void SetSelected(bool isSelected) { SetButtonColor(isSelected ? ButtonColors::White : ButtonColors::Black); }
};
