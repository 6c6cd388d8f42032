#pragma once

#include <optional>

#include "core/util/StaffMembers.h"
#include "records/Club.h"

/// A member of the staff, and what he brings at each level.
struct PersonnelObject {
  static constexpr int highestLevel = 7;

  int type = StaffMembers::SECRETARY;
  int level = 0;                  // 0 as long as nobody has the job
  std::vector<float> perkLevels;  // from level 1 on; empty where the server doesn't tell

  bool hasBoosters() const { return level > 1; }
};

void read(const Json& json, PersonnelObject& member);

/// The whole staff, the boosters that are left for it, and who may join it.
struct PersonnelReply {
  struct Unlock {
    std::optional<std::vector<int>> unlockedPersonnel;  // who is hired
    std::optional<qint64> toNextPersonnel;              // seconds until somebody new may be hired
    std::vector<int> available;                         // who offers himself
  };

  std::vector<PersonnelObject> personnel;
  Zarvo::Club::Manager_level managerLevel;
  int resetCost = 1900;
  std::optional<Unlock> unlock;

  PersonnelObject memberOf(int role) const;
};

void read(const Json& json, PersonnelReply& reply);
