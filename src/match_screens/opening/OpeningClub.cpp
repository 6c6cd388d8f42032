#include "match_screens/opening/OpeningClub.h"

#include "core/config/ConfigManager.h"
#include "core/util/InlineFlags.h"
#include "core/util/ManagerRanks.h"
#include "match_screens/namesakes.h"
#include "platform/items/RichText.h"

void OpeningClub::show(const Zarvo::Club& club, const Zarvo::Club& opponent) {
  colour_ = colourOf(club);
  teamNameLabel->setText(RichText::plain(club.nameMed.isEmpty() ? club.name : club.nameMed) +
                         InlineFlags::getFlag(club.country));
  managerLabel->setText((isMarked(club, opponent) ? "<sprite=10 tint=2> " : "<sprite=10> ") +
                        RichText::plain(club.managerName));
  const auto rank = ZarvoHelper::GetManagerRankTypeFromReputationLevel(club.ManagerReputationLevel);
  teamReputationImage->setSprite(ConfigManager::Instance().iconsConfig.GetRankSpriteFromRank(int(rank)));
  teamReputationText->setText(club.ManagerReputationString());
  levelObj->setActive(club.hasLeagueType);
  levelObj->setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(club.league_type));
  level->setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
  Q_EMIT shown();
  teamNameLabel->setColor(nameColourOf(club, opponent));
}
