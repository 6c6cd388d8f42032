#include "competitions/table/LeagueTable_Slide.h"

#include "account/OwnClub.h"
#include "account/SuperLeague.h"
#include "competitions/selector/SuperLeagueTable_ModalContent.h"
#include "competitions/table/LeagueInfoCellView.h"
#include "competitions/table/LeagueVisits.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

/// Without a league named, the server shows that of a club.
qint64 clubAskedFor() {
  const qint64 club = PageManager::Instance().GetPageOptions().Get<LeaguePage>().club;
  return club == 0 ? ownClub().id : club;
}

}  // namespace

QString LeagueTable_Slide::GetSlideName() const { return text("Tournaments/Table"); }

void LeagueTable_Slide::OnShow() {
  league_ = ShownLeague::current();
  teammanagerLabel->setText(text("Clubs/Club") + " / " + text("Users/Manager"));
  scroller->AddKind<LeagueInfoCellView>();
  scroller->AddKind<LeagueTableCellView>(goToClubOf);
  LeagueVisits::begin(league_);
  APICallManager::Fields asked = league_.fields;
  if (!league_.isAboveNormal()) asked.push_back({"club_id", QString::number(clubAskedFor())});
  waiting->Load<LeagueTableReply>({"tournament/get-league-2", asked}, [this](const LeagueTableReply& reply) {
    OnData(reply);
    return soonest({reply.isUpdating ? underWay : 0});
  });
}

void LeagueTable_Slide::OnData(const LeagueTableReply& reply) {
  if (reply.isSuperLeagueOpen) *isSuperLeagueOpen = *reply.isSuperLeagueOpen;
  league_.learnFrom(reply.clubs);
  if (league_.changesPage()) return;
  // The other tabs have nothing to show until the new season begins.
  pageHold_.set(reply.isUpdating);
  const bool hasLeague = reply.status == LeagueStatus::ENTERED;
  if (reply.status == LeagueStatus::NOT_ENTERED) {
    waiting->ShowEmpty(translations().counted("Matches/NextMatch/Nullleaguetext1", "[amount]", reply.matchesToEnter));
  } else if (reply.status == LeagueStatus::PENDING) {
    waiting->ShowEmpty(text("Matches/NextMatch/Nullleaguetext2"));
  } else if (reply.isUpdating) {
    waiting->ShowEmpty(text("Tournaments/season_update"));
  } else if (reply.clubs.empty()) {
    waiting->ShowEmpty(text("Game/Error/NoDataAvailable"), text("Tournaments/Select league"), WayToOthers(reply));
  } else {
    ShowData(reply);
  }
  LeagueVisits::speak(*this, league_, hasLeague && !reply.isUpdating && !reply.clubs.empty(), reply.seasonDay);
}

void LeagueTable_Slide::ShowData(const LeagueTableReply& reply) {
  Scroller::Rows rows;
  const bool isOutside = ownClub().league_type <= ShownLeague::Level::normal;
  if (league_.isAboveNormal() && isOutside) {
    rows.push_back(std::make_shared<LeagueInfoRow>(text("Staff/Staff_modals/Super League")));
  }
  league_.sparedPlaces = reply.sparedPlaces();
  int own = 0;
  for (int place = 1; place <= int(reply.clubs.size()); ++place) {
    const auto row = std::make_shared<LeagueTableCellData>();
    row->position = place;
    row->club = reply.clubs[std::size_t(place) - 1];
    row->zone = league_.zoneOf(place);
    if (row->club.id == ownClub().id) own = int(rows.size());
    rows.push_back(row);
  }
  scroller->SetRowsAround(own, std::move(rows));
  side->show(league_, reply.clubs, reply.seasonDay);
  side->changeLeagueBtn->ButtonClick = WayToOthers(reply);
  side->changeLeagueBtn->setActive(side->changeLeagueBtn->ButtonClick != nullptr);
}

std::function<void()> LeagueTable_Slide::WayToOthers(const LeagueTableReply& reply) const {
  if (!league_.isAboveNormal() || reply.divisions.empty()) return {};
  return [divisions = reply.divisions, shown = league_] {
    openModal(SuperLeagueTableModal{.divisions = divisions, .shown = shown});
  };
}
