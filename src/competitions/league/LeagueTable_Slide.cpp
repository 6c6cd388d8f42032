#include "competitions/league/LeagueTable_Slide.h"

#include "competitions/league/LeagueTableCellView.h"
#include "competitions/league/ShownLeague.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double rowHeight = 75;

void goToClub(const LeagueTableCellData& row) {
  PageManager::Instance().ShowPage(PageState::Page_Club, PageOptions::GetInstance("club_id", row.club.id));
}

}  // namespace

QString LeagueTable_Slide::GetSlideName() const { return "- " + translations().text("Tournaments/Table"); }

void LeagueTable_Slide::OnShow() {
  scroller->AddKind<LeagueTableCellView>(rowHeight, goToClub);
  waiting->Load<LeagueTableReply>({"tournament/get-league-2", ShownLeague::current().fields},
                                  [this](const LeagueTableReply& reply) { ShowTable(reply); });
}

void LeagueTable_Slide::ShowTable(const LeagueTableReply& reply) {
  if (reply.status == "not_entered") {
    QString words = translations().text("Matches/NextMatch/Nullleaguetext1");
    return waiting->ShowEmpty(words.replace("[amount]", QString::number(reply.matchesToEnter)));
  }
  if (reply.status == "pending") return waiting->ShowEmpty(translations().text("Matches/NextMatch/Nullleaguetext2"));
  if (reply.clubs.empty()) return waiting->ShowEmpty(translations().text("Game/Error/NoDataAvailable"));
  const ShownLeague league = ShownLeague::current();
  std::vector<LeagueTableCellData> rows;
  for (const Zarvo::Club& club : reply.clubs) {
    LeagueTableCellData& row = rows.emplace_back();
    row.position = int(rows.size());
    row.zone = leagueZone(league.type, league.division, row.position);
    row.club = club;
  }
  scroller->SetRows(rows);
}
