#pragma once

#include "core/util/Json.h"
#include "core/util/LocalizeHelper.h"

/// One of the club's staff as its screens show him.
struct PersonnelDataClass {
  QString personnelTitle;
  int personnelLevel = 0;
  int personnelType = 0;          // StaffMembers::PersonnelTypes
  std::vector<float> perkLevels;  // what his perk is worth at each level
};

inline void read(const Json& json, PersonnelDataClass& member) {
  const Members value(json);
  value("personnel_type", member.personnelType);
  value("boost", member.personnelLevel);
  value.ifReadable("levels_diff", member.perkLevels);
  member.personnelTitle = LocalizeHelper::StaffTitle(member.personnelType);
}
