#pragma once

#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// Somebody who would like to join the staff.
class ClubStaffHires : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubStaffHiresBehaviour)
  WIDGET(Label, title)
  WIDGET(Label, boost)
  WIDGET(Picture, staffImage)
  WIDGET(MainButton, hireButton)

 public:
  void Show(int role);
  int TypeOfStaff() const { return typeOfStaff_; }

 private:
  int typeOfStaff_ = 0;
};
