#include "core/util/ManagerRanks.h"

#include <array>

#include "platform/Translations.h"

namespace ZarvoHelper {

ManagerRankType GetManagerRankTypeFromReputationLevel(int reputationLevel) {
  const bool isKnown = reputationLevel >= 1 && reputationLevel <= 20;
  return isKnown ? ManagerRankType(reputationLevel - 1) : ManagerRankType::Novice;
}

QString GetManagerRankTextFromManagerType(ManagerRankType type) {
  static constexpr std::array names{"Novice",       "Rookie",      "Prospect",      "Promising",  "Intermediate",
                                    "Upcoming",     "Noteworthy",  "Skilled",       "Well-known", "Respected",
                                    "Reputable",    "Outstanding", "Extraordinary", "Renowned",   "Expert",
                                    "World famous", "Legend",      "Myth",          "Divine",     "Alien"};
  return text(QStringLiteral("Misc/Rank/") + names.at(std::size_t(type)));
}

QString GetManagerRankTextFromManagerWorldRank(int reputationLevel) {
  return GetManagerRankTextFromManagerType(GetManagerRankTypeFromReputationLevel(reputationLevel));
}

}  // namespace ZarvoHelper
