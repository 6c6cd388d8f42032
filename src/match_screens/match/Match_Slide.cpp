#include "match_screens/match/Match_Slide.h"

#include "core/net/APICallManager.h"
#include "match_screens/match/PostMatch_ModalContent.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/navigation/PageManager.h"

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

void Match_Slide::OnData(MatchController& controller, MatchCommentary& commentary, MatchBoosters& boosters) {
  controller_ = &controller;
  running_ = &boosters;
  PageManager::Instance().burgerMenu->TurnLiveMatchOff();
  buttons->OnData(controller);
  if (controller.forfeit) return SetFullTimeButton();

  this->boosters->OnData(controller, boosters);
  effects->OnData(commentary.effectsPresenter);
  commentary.OnLine.add(*this, [this](const MatchCommentary::Line& line) { this->commentary->ShowLine(line); });
  commentary.OnScore.add(*this, [this] { ShowNotes(); });
  boosters.OnBegin.add(*this, [this](const auto&) { ShowNotes(); });
  boosters.OnOver.add(*this, [this](const auto&) { ShowNotes(); });
  controller.OnMatchAction.add(*this, [this](const MatchAction& action) { OnMatchAction(action); });
  controller.OnEndMatch.add(*this, [this] { OnMatchEnd(); });
  eachFrame([&commentary] {
    if (PageManager::Instance().IsCovered()) commentary.effectsPresenter.EndEffectInstant();
  });
}

void Match_Slide::OnMatchAction(const MatchAction& action) {
  if (controller_->forceQuitAndCleanLiveMin) return;
  figures->Show(action, controller_->match.clubs);
  commentary->DoEffects(action.fieldhl);
}

void Match_Slide::ShowNotes() {
  homeNotes->Show(*controller_, controller_->homeTeamId, running_->running());
  awayNotes->Show(*controller_, controller_->awayTeamId, running_->running());
}

void Match_Slide::OnMatchEnd() {
  ShowNotes();
  commentary->setActive(false);
  SetFullTimeButton();
  const auto& earned = controller_->postMatchData;
  if (!controller_->IsMyTeamPlaying() || !earned) return;
  const bool isLadder = controller_->matchType == "ld";
  openModal(PostMatchModal{.earned = *earned, .clubs = controller_->match.clubs, .isLadder = isLadder});
  // The reply brings the new balance.
  APICallManager::Instance().Post("user/session-info", {*this, [](const Json&) {}});
}

void Match_Slide::SetFullTimeButton() {
  const PageState page = competitionOf(controller_->matchType);
  fulltimeButton->setActive(page != PageState::Page_Empty);
  fulltimeButton->ButtonClick = [this, page] {
    PageManager::Instance().ShowPage(page, optionsFor(*controller_), false);
  };
}
