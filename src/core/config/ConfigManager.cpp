/*
 * Translates game values such as ranks, rarities, countries and staff roles into picture names and
 * card looks. The lookups keep no state of their own; screens reach them through the one
 * ConfigManager. Values out of range never reach an array: depending on the method they give an
 * empty name, the first entry or the nearest one.
 */
#include "core/config/ConfigManager.h"

#include <algorithm>
#include <array>

#include "core/util/Achievements.h"
#include "core/util/EnumUtils.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/OGUtil.h"
#include "platform/items/Pictures.h"
#include "platform/scene/Look.h"

ConfigManager& ConfigManager::Instance() {
  static ConfigManager instance;
  return instance;
}

QString BackgroundConfig::GetBG(Backgrounds kind) const {
  switch (kind) {
    case Backgrounds::STADIUM_CROWD:
      return "backgrounds/BG_Stadium_Jump";
    case Backgrounds::GOALIE_JUMP:
      return "backgrounds/BG_Goalie_Jump";
    case Backgrounds::LEAGUE:
      return "backgrounds/BG_League";
    case Backgrounds::CLEAR:
      return "backgrounds/BG_Clear";
    case Backgrounds::FANCLUB:
      return "backgrounds/BG_Fan_Club";
    case Backgrounds::CONNECTING:
      return "backgrounds/BG_Stadium_Lit";
    case Backgrounds::TRAINING:
      return "backgrounds/BG_Training";
    case Backgrounds::LANDING:
      return "backgrounds/BG_Landing";
    // These kinds share the picture returned after the switch. Listing them instead of using a
    // default label lets the compiler warn when a new kind is forgotten.
    case Backgrounds::STADIUM_DEFAULT:
    case Backgrounds::CLUBHOUSE:
    case Backgrounds::LOGIN:
      break;
  }
  return "backgrounds/BG_Stadium_Default";
}

QString FlagConfig::GetFlagSprite(const QString& countryID) const {
  const QString name = "flags/" + countryID;
  return !countryID.isEmpty() && Pictures::exists(name) ? name : QString();
}

QString FlagConfig::GetFlagSpriteFromLanguage(const QString& languageID) const {
  // Takes the last two letters: "en-GB" becomes "en-gb" and then "gb". A bare "de" stays "de" and
  // so names the country of the same code.
  const QString country = languageID.toLower().right(2);
  OGUtil::Log("flag of language", country);
  return GetFlagSprite(country);
}

QString IconsConfig::GetStaffSpriteLarge(int type) const {
  return type >= 1 && type <= staffRoles ? QStringLiteral("staff/%1").arg(type) : QString();
}

QString IconsConfig::GetStaffSpriteSmall(int type) const {
  return type >= 1 && type <= staffRoles ? QStringLiteral("staff/small/%1").arg(type) : QString();
}

QString IconsConfig::GetRankSpriteFromRank(int rank) const {
  // One badge number per rank, so ranks share badges: 0 to 2 have badge 1, 15 and 16 badge 6, and
  // 19 alone badge 8.
  static constexpr std::array badges{1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 7, 7, 8};
  return rank >= 0 && rank < int(badges.size()) ? QStringLiteral("ranks/%1").arg(badges[rank]) : QString();
}

QString IconsConfig::GetAchievementSprite(const QString& type) const {
  using Index = ZarvoHelper::AchievementIndex;
  const int number = int(UtilityFunctions::EnumUtils::Parse<Index>(type).value_or(Index(0)));
  // Padded to two digits, as the pictures are named: 7 gives "achievements/07".
  return QStringLiteral("achievements/%1").arg(number, 2, 10, QChar('0'));
}

QString RarityConfig::GetChest(int rarity, bool empty) const {
  if (empty) return "chests/chestEmpty";
  static constexpr std::array chests{"Common", "Uncommon", "Rare", "SuperRare", "Epic", "Legendary", "Mythical"};
  const bool isKnown = rarity >= MIN_RARITY && rarity <= MAX_RARITY;
  // Rarities start at 1 and the array at 0, so rarity 4 takes index 3, SuperRare. Anything outside
  // 1 to 7 gets the Common chest.
  return QStringLiteral("chests/chest") + chests[isKnown ? rarity - MIN_RARITY : 0];
}

PlayerCardRarityTier PlayerCardConfig::playerCardRarityTier(int rarity) const {
  static constexpr std::array frameFoils{0.0F, 0.1F, 0.2F, 0.35F, 0.5F, 0.75F, 1.0F};
  // Here rarities start at 0, unlike those for chests, hence the tier + 1 for the name. Clamping
  // keeps every array index valid: -1 becomes 0 and 9 becomes 6.
  const int tier = std::clamp(rarity, 0, 6);
  return {LocalizeHelper::GetRarityName(tier + 1), Look::rarities()[tier], Look::rarityLights()[tier],
          Look::rarityDeeps()[tier], frameFoils[std::size_t(tier)]};
}
