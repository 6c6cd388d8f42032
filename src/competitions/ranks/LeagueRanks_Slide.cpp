#include "competitions/ranks/LeagueRanks_Slide.h"

#include "competitions/ranks/LeagueRanksCellView.h"
#include "competitions/table/LeagueTableReply.h"
#include "platform/Translations.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/keepTrue.h"

namespace {

constexpr double rowHeight = 90;

int strengthOf(const Zarvo::Club& club) { return club.strenght ? club.strenght->total() : 0; }

}  // namespace

QString LeagueRanks_Slide::GetSlideName() const { return text("Page Headers/League-Ranks"); }

void LeagueRanks_Slide::OnShow() {
  scroller->AddKind<LeagueRanksCellView>(rowHeight, goToClubOf);
  keepTrue<LeagueTableReply>(*waiting, {"tournament/get-league", ShownLeague::current().fields},
                             [this](const LeagueTableReply& reply) { ShowData(reply.clubs, reply.seasonDay); });
}

void LeagueRanks_Slide::ShowData(std::vector<Zarvo::Club> clubs, int seasonDay) {
  if (clubs.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  ShownLeague league = ShownLeague::current();
  league.learnFrom(clubs);
  std::ranges::stable_sort(clubs, std::greater(), strengthOf);
  std::vector<LeagueRanksScrollerData> rows;
  for (const Zarvo::Club& club : clubs) {
    LeagueRanksScrollerData& row = rows.emplace_back();
    row.place = int(rows.size());
    row.club = club;
  }
  scroller->SetRows(rows);
  side->Show(league, clubs, seasonDay);
}
