/*
 * Turns a club's reputation level into a rank and shows its text and badge; the signal comes last,
 * so that QML reads the new sprite.
 */
#include "club/overview/ReputationButton.h"

#include "core/config/ConfigManager.h"
#include "core/util/ManagerRanks.h"

void ReputationButton::SetReputation(const Zarvo::Club& club) {
  SetReputation(ZarvoHelper::GetManagerRankTypeFromReputationLevel(club.ManagerReputationLevel));
}

void ReputationButton::SetReputation(ManagerRankType rank) {
  mainButton->SetLabel(ZarvoHelper::GetManagerRankTextFromManagerType(rank));
  sprite_ = ConfigManager::Instance().iconsConfig.GetRankSpriteFromRank(int(rank));
  Q_EMIT changed();
}
