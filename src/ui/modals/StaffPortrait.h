#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"

/// A member of the staff, standing at the lower left, with his title on a plate before him.
class StaffPortrait : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(StaffPortraitBehaviour)
  WIDGET(Picture, character)
  WIDGET(SceneItem, staffTitleBackground)
  WIDGET(Label, staffTitleLabel)

 public:
  /// Where the club has no such member it is the president.
  void show(int personnelType);
};
