/*
 * Shows one member of the staff, with picture and title both taken from the member that the
 * availability check returns, so that they match.
 */
#include "ui/modals/StaffPortrait.h"

#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/StaffMembers.h"

void StaffPortrait::show(int personnelType) {
  const int member = UtilityFunctions::CheckAvailablePersonnel(personnelType);
  const QString title = LocalizeHelper::StaffTitle(member);
  character->setSprite(ConfigManager::Instance().iconsConfig.GetStaffSpriteLarge(member));
  staffTitleLabel->setText(title);
  // A title of fewer than two characters gets no plate. A label 100 wide gets one of 148.
  staffTitleBackground->setActive(title.size() >= 2);
  staffTitleBackground->setWidth(staffTitleLabel->preferredWidth() + 48);
}
