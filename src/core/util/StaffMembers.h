#pragma once

#include <QString>
#include <vector>

/// The club's staff.
namespace StaffMembers {

enum PersonnelTypes {
  NONE,
  PRESIDENT,
  SPORTING_DIRECTOR,
  FINANCIAL_DIRECTOR,
  ASSISTANT_MANAGER,
  PHYSIO,
  STADIUM_MANAGER,
  YOUTH_ACADEMY_COACH,
  SECRETARY
};

/// The roles that the club has filled; login and the staff screen write it.
inline std::vector<int>& hired() {
  static std::vector<int> members;
  return members;
}

}  // namespace StaffMembers

namespace UtilityFunctions {

/// The member of staff by PersonnelTypes, or the president where the club has no such one; his picture and his title.
int CheckAvailablePersonnel(int personnelType);
QString CheckAvailablePersonnelSprite(int personnelType, bool small);
QString CheckAvailablePersonnelTitel(int personnelType);

}  // namespace UtilityFunctions
