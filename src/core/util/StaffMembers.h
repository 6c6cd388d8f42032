#pragma once

#include <QString>
#include <vector>

/// The club's staff by PersonnelTypes: PRESIDENT 1 to SECRETARY 8.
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

/// Who of the staff the club has hired; login and the staff screen write it.
std::vector<int>& hired();

/// The member, or the president where the club has no such one.
int available(int personnelType);

/// The translated title; the president's for any other number.
QString title(int personnelType);

}  // namespace StaffMembers
