#include "core/util/StaffMembers.h"

#include <algorithm>

#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"

namespace UtilityFunctions {

int CheckAvailablePersonnel(int personnelType) {
  const std::vector<int>& hired = StaffMembers::hired();
  const bool isHired = std::find(hired.begin(), hired.end(), personnelType) != hired.end();
  return isHired ? personnelType : int(StaffMembers::PRESIDENT);
}

QString CheckAvailablePersonnelSprite(int personnelType, bool small) {
  const IconsConfig& icons = ConfigManager::Instance().iconsConfig;
  const int shown = CheckAvailablePersonnel(personnelType);
  return small ? icons.GetStaffSpriteSmall(shown) : icons.GetStaffSpriteLarge(shown);
}

QString CheckAvailablePersonnelTitel(int personnelType) {
  return LocalizeHelper::StaffTitle(CheckAvailablePersonnel(personnelType));
}

}  // namespace UtilityFunctions
