#include "club/sales/ClubTransfer_Slide.h"

#include "club/ShownClub.h"
#include "club/sales/ClubTransfer_CellView.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

constexpr int entriesToLoad = 20;

struct SalesReply {
  std::vector<Sale> sales;
};

void read(const Json& json, SalesReply& reply) { Members{json}("transfers", reply.sales); }

}  // namespace

void ClubTransfer_Slide::OnShow() {
  scroller->AddKind<ShowMoreCellView>();
  scroller->AddKind<ClubTransfer_CellView>(
      [](const ClubTransfer_ScrollerData& row) { PlayerCard::GeneratePlayerCard3D(row.sale.player.id); });
  waiting->Load<SalesReply>(NextPage(), [this](const SalesReply& reply) {
    sales_.clear();
    loadOffset_ = 0;
    FillClubTransfers(reply.sales);
  });
}

/// One more than is shown tells whether there are others.
APICallManager::Call ClubTransfer_Slide::NextPage() const {
  APICallManager::Fields fields = ShownClub::fieldOfWish();
  fields.push_back({"offset", QString::number(loadOffset_)});
  fields.push_back({"limit", QString::number(entriesToLoad + 1)});
  return {"club/get-history-transfers", fields};
}

void ClubTransfer_Slide::FillClubTransfers(std::vector<Sale> page) {
  const bool hasMore = int(page.size()) > entriesToLoad;
  if (hasMore) page.resize(entriesToLoad);
  loadOffset_ += entriesToLoad;
  std::ranges::stable_sort(page, std::greater(), &Sale::time);
  sales_.insert(sales_.end(), page.begin(), page.end());
  if (sales_.empty()) return waiting->ShowEmpty(text("Clubs/Nobody sold yet"));

  ShowLatest(sales_.front());
  Scroller::Rows rows;
  for (std::size_t i = 1; i < sales_.size(); ++i) {
    rows.push_back(std::make_shared<ClubTransfer_ScrollerData>(sales_[i]));
  }
  if (hasMore) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] {
      waiting->LoadMore<SalesReply>(NextPage(), [this](const SalesReply& more) { FillClubTransfers(more.sales); });
    }));
  }
  nobodyBefore->setActive(rows.empty());
  scroller->SetRows(std::move(rows), true);
}

void ClubTransfer_Slide::ShowLatest(const Sale& sale) {
  latest->SetPlayer(sale.player, "waves_them_up", 1);
  latestCard->OnButtonClick = [id = sale.player.id] { PlayerCard::GeneratePlayerCard3D(id); };
  latestName->setPlainText(sale.player.name.fullName);
  latestPrice->setText(UtilityFunctions::CashToString(double(sale.price), false));
  latestDay->SetDay(sale.time);
}
