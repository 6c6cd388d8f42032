#pragma once

#include <vector>

/// The club's staff. UtilityFunctions::CheckAvailablePersonnel tells who speaks for a missing member.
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
