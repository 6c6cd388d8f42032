/*
 * Picks the sprite and the medal's step from 0, dark, to 3, gold, and reports both through one
 * signal.
 */
#include "club/achievements/AchievementMedal.h"

#include "core/config/ConfigManager.h"

void AchievementMedal::show(const QString& type, int level, int maxLevel) {
  icon_ = ConfigManager::Instance().iconsConfig.GetAchievementSprite(type);
  // Level 1 of 1 gives 3, while level 1 of 3 stays 1.
  level_ = level >= maxLevel ? 3 : std::clamp(level, 0, 3);
  Q_EMIT changed();
}
