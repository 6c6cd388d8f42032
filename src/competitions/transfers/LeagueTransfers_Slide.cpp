/*
 * Lists a league's transfers page by page. Each reply goes to ShowData, which appends its entries
 * to rows_, moves loadOffset_ on and hands the scroller all rows gathered so far. While pages come
 * back full, a last row offers to load more, and its tap leads through NextPage back to ShowData.
 */
#include "competitions/transfers/LeagueTransfers_Slide.h"

#include "competitions/league/ShownLeague.h"
#include "competitions/transfers/LeagueTransferCellView.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

// Both the size asked for and the mark of a full page: a shorter one is taken as the last.
constexpr int entriesToLoad = 19;

}  // namespace

QString LeagueTransfers_Slide::GetSlideName() const { return text("Clubs/Transfers"); }

void LeagueTransfers_Slide::OnShow() {
  scroller->AddKind<ShowMoreCellView>();
  scroller->AddKind<LeagueTransferCellView>(
      [](const LeagueTransferCellData& row) { PlayerCard::GeneratePlayerCard3D(row.transfer.player.id); });
  waiting->Load<LeagueTransfersReply>(NextPage(), [this](const LeagueTransfersReply& reply) {
    // ShowData only appends, so the rows of an earlier showing must go first or they would stand
    // in the list twice.
    rows_.clear();
    loadOffset_ = 0;
    ShowData(reply.transfers);
  });
}

APICallManager::Call LeagueTransfers_Slide::NextPage() const {
  APICallManager::Fields fields = ShownLeague::current().fields;
  fields.push_back({"limit", QString::number(entriesToLoad)});
  fields.push_back({"offset", QString::number(loadOffset_)});
  return {"tournament/get-league-transfers", fields};
}

void LeagueTransfers_Slide::ShowData(std::vector<LeagueTransfer> page) {
  // Must be counted before entries are removed below: of 19 received, 2 may be dropped, and the 17
  // left would look like a last page.
  const bool hasMore = int(page.size()) >= entriesToLoad;
  // The offset counts what the server sent, not what is shown. After 19 received and 17 kept it
  // moves on by 19; otherwise the next page would repeat entries.
  loadOffset_ += int(page.size());
  std::erase_if(page, [](const LeagueTransfer& transfer) { return transfer.player.id == 0; });
  // Sorts within this page only, so rows already on show keep their places. Entries of the same
  // time stay in the server's order.
  std::ranges::stable_sort(page, std::greater(), &LeagueTransfer::time);
  for (const LeagueTransfer& transfer : page) rows_.push_back(std::make_shared<LeagueTransferCellData>(transfer));
  if (rows_.empty()) return waiting->ShowEmpty(text("Game/Error/NoTransfers"));

  // The row for more goes into a copy. In rows_ it would remain in the middle of the list once the
  // next page is appended.
  Scroller::Rows shown = rows_;
  if (hasMore) {
    shown.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] {
      waiting->LoadMore<LeagueTransfersReply>(NextPage(),
                                              [this](const LeagueTransfersReply& more) { ShowData(more.transfers); });
    }));
  }
  scroller->SetRows(std::move(shown), true);
}
