#include "match_screens/full_time/MatchOutcome.h"

#include "core/account/PlayerPrefsHelper.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/clubs/clubColour.h"

namespace {

/// Where a match leads to when it is over; friendlies lead nowhere.
PageState competitionOf(const QString& matchType) {
  static const std::map<QString, PageState> pages{{"l", PageState::Page_League_Redirect},
                                                  {"c", PageState::Page_Tournaments_Cup},
                                                  {"cl", PageState::Page_Tournaments_ChampionsLeagueHub},
                                                  {"clf", PageState::Page_Tournaments_ChampionsLeagueHub},
                                                  {"clknl", PageState::Page_Tournaments_ChampionsLeagueHub},
                                                  {"fl", PageState::Page_Fan_League},
                                                  {"wt", PageState::Page_World_Tour},
                                                  {"ld", PageState::Page_Ladder_Match},
                                                  {"wt2", PageState::Page_New_World_Tour}};
  const auto page = pages.find(matchType);
  return page == pages.end() ? PageState::Page_Empty : page->second;
}

PageOptions optionsFor(const MatchController& controller) {
  const Zarvo::MatchClub& home = controller.match.clubs.home;
  if (controller.matchType == "l") {
    return PageOptions::GetInstance("division_num", home.division)
        .Add("division_type", home.LeagueLevelTypeAbbr)
        .Add("group", home.group);
  }
  if (controller.matchType == "ld") {
    const int points = controller.postMatchData ? controller.postMatchData->challengePoints : 0;
    return PageOptions::GetInstance("ladderPointsGained", points);
  }
  return {};
}

}  // namespace

void MatchOutcome::Show(MatchController& controller) {
  setActive(true);
  ShowBestPlayer(controller);

  leadsHome_ = controller.matchRunningType == MatchRunningType::TUTORIALMATCH;
  Q_EMIT wayChanged();
  const PageState page = leadsHome_ ? PageState::Page_ManagerHub : competitionOf(controller.matchType);
  const bool leadsOn = page != PageState::Page_Empty;
  fulltimeButton->setActive(leadsOn);
  fulltimeButton->ButtonClick = [&controller, page] {
    PageManager::Instance().ShowPage(page, optionsFor(controller), false);
  };
  // Once, for whoever does not know yet where to look.
  constexpr auto arrow = PlayerPrefsEvent::AFTER_TUT_POSTMATCH_ARROW_ON_TOURNAMENTS_BUTTON;
  tutorialArrow->setActive(leadsOn && !PlayerPrefsHelper::IsComplete(arrow));
  if (tutorialArrow->isActive()) PlayerPrefsHelper::MarkAsComplete(arrow);
}

void MatchOutcome::ShowBestPlayer(MatchController& controller) {
  const Zarvo::PostMatch* verdict = controller.verdict();
  Zarvo::MatchClubs& clubs = controller.match.clubs;
  const Zarvo::MatchPlayer* best = verdict ? clubs.FindPlayer(verdict->mom) : nullptr;
  plate->setActive(best);
  playerModel->setActive(best);
  if (!best) return;
  colour_ = colourOf(clubs.FindPlayerClubId(best->id) == clubs.home.id ? clubs.home : clubs.away);
  Q_EMIT colourChanged();
  playerModel->SetPlayer(*best, "FP_Pose_10");
  playerName->setPlainText(best->name.lastName);
  const std::optional<float> mark = verdict->ratingOf(best->id);
  rating->setText(mark ? QLocale().toString(*mark, 'f', 1) : QString());
}
