#include "club/staff/ClubStaffHires.h"

#include "club/staff/StaffPerks.h"
#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"

void ClubStaffHires::Show(int role) {
  typeOfStaff_ = role;
  title->setText(LocalizeHelper::StaffTitle(role));
  boost->setText(StaffPerks::traitOf(role));
  staffImage->setSprite(ConfigManager::Instance().iconsConfig.GetStaffSpriteLarge(role));
  hireButton->SetInteractable(true);
  // The last hire's animation has moved and shrunk the card.
  setOpacity(1);
  setLocalScale(1);
  setLocalPosition({0, 0});
}
