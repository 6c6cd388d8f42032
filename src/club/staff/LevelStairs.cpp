#include "club/staff/LevelStairs.h"

#include "club/staff/StaffPerks.h"

void LevelStairs::show(const PersonnelObject& member, bool canRise) {
  constexpr int highest = PersonnelObject::highestLevel;
  const bool isNew = std::exchange(role_, member.type) != member.type || level_ != member.level;
  level_ = member.level;
  star_ = StaffPerks::starOf(member.type);
  canRise_ = canRise;
  gains_.clear();
  for (int level = 1; level <= highest; ++level) gains_ << StaffPerks::figure(member, level);
  Q_EMIT filled();
  if (isNew) setValue(std::clamp(level_ + canRise, 1, highest));
}
