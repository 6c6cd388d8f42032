#include "competitions/league/LeagueFixtures_Slide.h"

#include "account/DataManager.h"
#include "competitions/league/MatchdayCellView.h"
#include "competitions/league/ShownLeague.h"
#include "home/ManagerHubFixtureCell.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double rowHeight = 75;

void goToMatch(const ManagerHubCellData& row) {
  const auto match = PageOptions::GetInstance("matchId", row.fixture.match_id);
  PageManager::Instance().ShowPage(PageState::Page_MatchRedirect, match);
}

}  // namespace

QString LeagueFixtures_Slide::GetSlideName() const { return "- " + translations().text("Tournaments/Fixtures"); }

void LeagueFixtures_Slide::OnShow() {
  scroller->AddKind<MatchdayCellView>(rowHeight);
  scroller->AddKind<ManagerHubFixtureCell>(rowHeight, goToMatch);
  waiting->Load<LeagueFixturesReply>({"tournament/get-league-fixtures-3", ShownLeague::current().fields},
                                     [this](const LeagueFixturesReply& reply) {
                                       if (reply.fixtures.empty())
                                         return waiting->ShowEmpty(translations().text("Game/Error/NoDataAvailable"));
                                       const LeagueFixtures fixtures(reply.fixtures, DataManager::Instance().CLUBID);
                                       scroller->SetRows(fixtures.rows);
                                       scroller->JumpToDataIndex(fixtures.firstShown);
                                     });
}
