/*
 * Turns the numbers for a player's rarity and type into a name and a translation key.
 */
#include "records/PlayerKind.h"

#include <algorithm>
#include <array>

#include "core/util/LocalizeHelper.h"

namespace ZarvoHelper {

QString GetPlayerRarityName(int rarity) { return LocalizeHelper::GetRarityName(std::clamp(rarity, 0, 6) + 1); }

// Type 17 gives 17 % 3 = 2, Committed, and 17 / 3 = 5, Forward. From 18 on, or below 0, at()
// throws.
QString GetPlayerTypeI2LKey(int playerType) {
  static constexpr std::array kinds{"Technical", "Powerful", "Committed"};
  static constexpr std::array places{"Goalkeeper", "Defender", "Fullback", "Midfielder", "Winger", "Forward"};
  return QStringLiteral("Players/PlayerTypes/") + kinds[std::size_t(playerType) % kinds.size()] +
         places.at(std::size_t(playerType) / kinds.size());
}

}  // namespace ZarvoHelper
