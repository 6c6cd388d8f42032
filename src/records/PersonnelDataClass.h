#pragma once

#include <QString>
#include <vector>

/// One of the club's staff as its screens show him.
struct PersonnelDataClass {
  QString personnelTitle;
  int personnelLevel = 0;
  int personnelType = 0;          // StaffMembers::PersonnelTypes
  std::vector<float> perkLevels;  // what his perk is worth at each level
};
