#include "fans/rankings/FanClubManagerRank_Slide.h"

#include "account/OwnClub.h"
#include "club/rankings/RankingCellView.h"
#include "core/util/LocalizeHelper.h"
#include "fans/support/fanReply.h"
#include "fans/support/ownPlace.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

std::shared_ptr<RankedClub> rowOf(const Zarvo::Club& club) {
  return std::make_shared<RankedClub>(club, RankedClub::What::ManagersTeam);
}

}  // namespace

static void read(const Json& json, FanManagersReply& reply) {
  read(json, static_cast<RankingReply&>(reply));
  Members{json}.filled("franchise", reply.franchise);
}

bool FanClubManagerRank_Slide::IsOwn() const { return franchise_ == ownClub().franchiseId; }

void FanClubManagerRank_Slide::OnShow() {
  for (Scroller* list : {scroller, ownPlace}) list->AddKind<RankingCellView>(goToClubOf);
  scroller->AddKind<ShowMoreCellView>();
  followOwnPlace(*scroller, *ownPlace);
  const qint64 asked = PageManager::Instance().GetPageOptions().Get<FansPage>().franchise;
  franchise_ = asked != 0 ? asked : ownClub().franchiseId;
  if (franchise_ == 0) return inviteToChoose(*waiting);
  loadFans<FanManagersReply>(*waiting, NextPage(), [this](const FanManagersReply& reply) {
    ranking_ = {};
    OnData(reply);
  });
}

APICallManager::Call FanClubManagerRank_Slide::NextPage() const {
  return {"club/get-clubs-ranks",
          {{"franchise_id", QString::number(franchise_)},
           {"limit", QString::number(Ranking::pageSize + 1)},
           {"offset", QString::number(ranking_.clubs().size())}}};
}

void FanClubManagerRank_Slide::OnData(const FanManagersReply& reply) {
  ranking_.add(reply);
  if (ranking_.clubs().empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  ShowRows();
  const Zarvo::Franchise franchise = reply.franchise.value_or(ownFranchise());
  hero->show(franchise.nameMed, franchise.kit);
  const QString& told = PageManager::Instance().GetPageOptions().Get<FansPage>().name;
  const bool hasPlace = IsOwn() && reply.own;
  hero->figure->setPlainText(hasPlace         ? "#" + QString::number(reply.own->listRank)
                             : told.isEmpty() ? franchise.nameMed
                                              : told);
  hero->note->setPlainText(hasPlace ? ownClub().name : LocalizeHelper::CountryName(franchise.country));
}

void FanClubManagerRank_Slide::ShowRows() {
  Scroller::Rows rows;
  std::shared_ptr<ScrollerData> own;
  for (const Zarvo::Club& club : ranking_.clubs()) {
    rows.push_back(rowOf(club));
    if (club.id == ownClub().id) own = rows.back();
  }
  if (const auto below = ranking_.ownBelow(ownClub().id, {}); below && IsOwn()) own = rowOf(*below);
  if (ranking_.goesOn()) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] {
      waiting->LoadMore<FanManagersReply>(NextPage(), [this](const FanManagersReply& reply) { OnData(reply); });
    }));
  }
  scroller->SetRows(std::move(rows), true);
  showOwnPlace(*scroller, *ownPlace, own);
}
