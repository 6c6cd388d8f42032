#include "competitions/ranks/LeagueRanks_Slide.h"

#include "account/OwnClub.h"
#include "competitions/ranks/LeagueRanksCellView.h"
#include "competitions/table/LeagueTableReply.h"
#include "platform/Translations.h"
#include "ui/navigation/goTo.h"

namespace {

int strengthOf(const Zarvo::Club& club) { return club.strenght ? club.strenght->total() : 0; }

}  // namespace

QString LeagueRanks_Slide::GetSlideName() const { return text("Page Headers/League-Ranks"); }

void LeagueRanks_Slide::OnShow() {
  scroller->AddKind<LeagueRanksCellView>(goToClubOf);
  waiting->Load<LeagueTableReply>({"tournament/get-league", ShownLeague::current().fields},
                                  [this](const LeagueTableReply& reply) { ShowData(reply.clubs, reply.seasonDay); });
}

void LeagueRanks_Slide::ShowData(std::vector<Zarvo::Club> clubs, int seasonDay) {
  if (clubs.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  ShownLeague league = ShownLeague::current();
  league.learnFrom(clubs);
  if (league.changesPage()) return;
  std::ranges::stable_sort(clubs, std::greater(), strengthOf);
  Scroller::Rows rows;
  int own = 0;
  for (const Zarvo::Club& club : clubs) {
    const auto row = std::make_shared<LeagueRanksScrollerData>();
    if (club.id == ownClub().id) own = int(rows.size());
    row->place = int(rows.size()) + 1;
    row->club = club;
    rows.push_back(row);
  }
  scroller->SetRowsAround(own, std::move(rows));
  side->show(league, clubs, seasonDay);
}
