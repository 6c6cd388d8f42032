/*
 * Fills a show-case tile with the picture and texts of one kind of achievement, and tells QML
 * whether it is owned. A kind is looked up in the fixed list of Kinds() first, which decides
 * between its real texts and a placeholder.
 */
#include "club/achievements/AchievementTile.h"

#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"

// Built on the first call and then shared, so the reference stays valid.
const QStringList& AchievementTile::Kinds() {
  static const QStringList kinds{
      "fair_play",    "tiki_taka",  "safe_secure",  "olvacadabra", "hattrick_hero", "up_rising",   "easy_peasy",
      "hadrik_time",  "stone_cold", "giant_killer", "champion",    "mvp",           "golden_boot", "knockout_king",
      "the_big_ears", "pellwin",    "steaua",       "treble",      "catenaccio",    "dastel",      "golazo",
      "comeback_kid", "mornas",     "dynasty",      "majestic",    "alien"};
  return kinds;
}

void AchievementTile::SetupInfo(const QString& kind, bool isOwned) {
  const bool isKnown = Kinds().contains(kind);
  // A kind outside the list gets a lock, a question mark and no description; isOwned is still
  // taken as it is.
  icon->setSprite(isKnown ? ConfigManager::Instance().iconsConfig.GetAchievementSprite(kind) : "icons/lock");
  header->setText(isKnown ? LocalizeHelper::AchievementsTitle(kind) : "?");
  description->setText(isKnown ? LocalizeHelper::AchievementsDescription(kind) : QString());
  owned_ = isOwned;
  Q_EMIT changed();
}
