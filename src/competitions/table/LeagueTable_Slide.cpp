#include "competitions/table/LeagueTable_Slide.h"

#include "account/DataManager.h"
#include "competitions/table/LeagueVisits.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double rowHeight = 75;

QString text(const char* term) { return translations().text(term); }

void GoToClub(const LeagueTableCellData& row) {
  PageManager::Instance().ShowPage(PageState::Page_Club, PageOptions::GetInstance("club_id", row.club.id));
}

}  // namespace

QString LeagueTable_Slide::GetSlideName() const { return "- " + text("Tournaments/Table"); }

void LeagueTable_Slide::OnShow() {
  league_ = ShownLeague::current();
  teammanagerLabel->setText(text("Clubs/Club") + " / " + text("Users/Manager"));
  scroller->AddKind<LeagueTableCellView>(rowHeight, GoToClub);
  LeagueVisits::begin(league_.isAboveNormal());
  waiting->Load<LeagueTableReply>({"tournament/get-league-2", league_.fields},
                                  [this](const LeagueTableReply& reply) { OnDataSuccess(reply); });
}

void LeagueTable_Slide::OnDataSuccess(const LeagueTableReply& reply) {
  if (reply.isSuperLeagueOpen) DataManager::Instance().SL_ENABLED = *reply.isSuperLeagueOpen;
  const bool hasLeague = reply.status != "not_entered" && reply.status != "pending";
  if (reply.status == "not_entered") {
    waiting->ShowEmpty(
        text("Matches/NextMatch/Nullleaguetext1").replace("[amount]", QString::number(reply.matchesToEnter)));
  } else if (reply.status == "pending") {
    waiting->ShowEmpty(text("Matches/NextMatch/Nullleaguetext2"));
  } else if (reply.isUpdating) {
    PageManager::BlockSliding();
    waiting->ShowEmpty(text("Tournaments/season_update"));
  } else if (reply.clubs.empty()) {
    waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  } else {
    FillData(reply);
  }
  LeagueVisits::speak(*this, league_.isAboveNormal(), hasLeague && !reply.isUpdating && !reply.clubs.empty(),
                      reply.seasonDay);
}

void LeagueTable_Slide::FillData(const LeagueTableReply& reply) {
  // Who goes down is told by the division of the user's own club, whichever league he looks at.
  const int division = DataManager::Instance().DIVISION;
  std::vector<LeagueTableCellData> rows;
  for (const Zarvo::Club& club : reply.clubs) {
    LeagueTableCellData& row = rows.emplace_back();
    row.position = int(rows.size());
    row.zone = leagueZone(league_.type, division, row.position);
    row.club = club;
  }
  side->Show(league_, rows, reply.seasonDay);
  scroller->SetRows(rows);
}
