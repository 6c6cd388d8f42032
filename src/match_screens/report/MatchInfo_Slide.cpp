#include "match_screens/report/MatchInfo_Slide.h"

#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/ManagerRanks.h"
#include "core/util/Names.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "tactics/lineup/LineUp.h"

QString MatchInfo_Slide::GetSlideName() const { return text("Matches/Info"); }

int MatchInfo_Slide::GetSquadStrenght(const std::vector<Zarvo::MatchPlayer>& players) {
  int strength = 0;
  for (const Zarvo::MatchPlayer& player : players) {
    if (player.matchPositionEnum < Zarvo::MatchPlayer::SUB1) {
      strength += qualityIn(lineOf(player.matchPositionEnum), player);
    }
  }
  return strength;
}

void MatchInfo_Slide::ShowData() {
  const auto& [home, away] = Controller().match.clubs;
  header->setText(text("Matches/at stadium")
                      .replace("[match]", Controller().matchType.matchName())
                      .replace("[stadium]", RichText::plain(home.stadium)));
  matchId->setText(LocalizeHelper::Labelled("#ID", QString::number(Controller().matchId)));
  homeManager->SetPicture(home.userId);
  awayManager->SetPicture(away.userId);

  const auto show = [this](const Zarvo::MatchClub& club, Label& manager, Picture& badge, Label& reputation,
                           Label& style, Label& mentality, Label& focus, Label& strength) {
    constexpr int longestName = 17;
    manager.setPlainText(ZarvoHelper::GetShortenedManagerName(club.managerName, longestName));
    const auto rank = ZarvoHelper::GetManagerRankTypeFromReputationLevel(club.ManagerReputationLevel);
    badge.setSprite(ConfigManager::Instance().iconsConfig.GetRankSpriteFromRank(int(rank)));
    reputation.setText(club.ManagerReputationString());
    const auto& tactics = Controller().Told().tactics.at(club.id);
    style.setText(LocalizeHelper::AttackingStyle(tactics.attackingStyle));
    mentality.setText(LocalizeHelper::Mentality(tactics.mentality));
    focus.setText(LocalizeHelper::FocusSide(tactics.focus));
    strength.setText(UtilityFunctions::FormatNumber(GetSquadStrenght(Controller().ToldTeamOf(club))));
  };
  show(home, *textH_Manager, *reputationIconHome, *textH_Reputation, *textH_Style, *textH_Mentality, *textH_FocusSide,
       *textH_TeamStrength);
  show(away, *textA_Manager, *reputationIconAway, *textA_Reputation, *textA_Style, *textA_Mentality, *textA_FocusSide,
       *textA_TeamStrength);
}
