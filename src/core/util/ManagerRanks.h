#pragma once

#include <QString>

/// The ranks of managers, by reputation levels 1 to 20.
enum class ManagerRankType {
  Novice,
  Rookie,
  Prospect,
  Promising,
  Intermediate,
  Upcoming,
  Noteworthy,
  Skilled,
  WellKnown,
  Respected,
  Reputable,
  Outstanding,
  Extraordinary,
  Renowned,
  Expert,
  WorldFamous,
  Legend,
  Myth,
  Divine,
  Alien
};

namespace ZarvoHelper {

ManagerRankType GetManagerRankTypeFromReputationLevel(int reputationLevel);
QString GetManagerRankTextFromManagerType(ManagerRankType type);
QString GetManagerRankTextFromManagerWorldRank(int reputationLevel);

}  // namespace ZarvoHelper
