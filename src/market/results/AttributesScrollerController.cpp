/*
 * Keeps the rows of the market table and lets prices in it fall by chance. Batches are sorted by
 * price and appended to listData_, whose row objects are shared with the scroller, so new data for
 * a player needs just a refresh of the views. A named delayed call runs ReducePrices(), which sets
 * up the next one itself until nobody is left to reduce.
 */
#include "market/results/AttributesScrollerController.h"

#include <QRandomGenerator>

#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "players/PlayerCard.h"
#include "ui/effects/Shaking.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

constexpr auto priceDrop = "price drop";

bool isCovered() { return PageManager::Instance().IsCovered() || PlayerCard::PlayerCard3DIsActive(); }

}  // namespace

void AttributesScrollerController::componentComplete() {
  SceneItem::componentComplete();
  attributeScroller->AddKind<AttributesCellView>(
      [](const AttributeScrollerData& row) { PlayerCard::GeneratePlayerCard3D(row.playerData.id); });
  attributeScroller->AddKind<ShowMoreCellView>();
}

void AttributesScrollerController::onDisable() {
  tweens().cancelCalls(*this, priceDrop);
  SceneItem::onDisable();
}

void AttributesScrollerController::Clear(bool goalkeepers) {
  listData_.clear();
  attributeScroller->SetRows(Scroller::Rows());  // the next ones begin at the top
  areGoalkeepers = goalkeepers;
  Q_EMIT headChanged();
}

void AttributesScrollerController::FillSquadAttributeData(std::vector<Zarvo::Player> batch, bool hasMore) {
  // Has to come before the sort, which reads the price through transfer without asking whether
  // there is one.
  std::erase_if(batch, [](const auto& player) { return !player.transfer || player.transfer->price < 1; });
  std::ranges::stable_sort(batch, {}, [](const auto& player) { return player.transfer->price; });
  for (const Zarvo::Player& player : batch) {
    listData_.push_back(std::make_shared<AttributeScrollerData>(player, listData_.size()));
  }
  Show(hasMore);
  ScheduleDrop(2, 8);
}

void AttributesScrollerController::Show(bool hasMore) {
  hasMore_ = hasMore;
  Scroller::Rows rows(listData_.begin(), listData_.end());
  if (hasMore) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), OnShowMoreCellView));
  }
  attributeScroller->SetRows(std::move(rows), true);
}

void AttributesScrollerController::RefreshPlayer(const Zarvo::Player& player) {
  const auto row =
      std::ranges::find(listData_, player.id, [](const RowPointer& known) { return known->playerData.id; });
  if (row == listData_.end()) return;
  (*row)->playerData = player;
  attributeScroller->RefreshActiveCellViews();
}

void AttributesScrollerController::Remove(qint64 player) {
  if (std::erase_if(listData_, [=](const RowPointer& row) { return row->playerData.id == player; }) > 0) Show(hasMore_);
}

int AttributesScrollerController::NumberOfEntries() const { return int(listData_.size()); }

void AttributesScrollerController::ScheduleDrop(double least, double most) {
  // Halfway between 2 and 8 is 5 seconds. The pending call is cancelled below, so two batches
  // don't start two chains.
  const double delay = least + QRandomGenerator::global()->generateDouble() * (most - least);
  tweens().cancelCalls(*this, priceDrop);
  tween::after(*this, delay, [this] { ReducePrices(); }).named(priceDrop);
}

void AttributesScrollerController::ReducePrices() {
  const auto isDue = [](const RowPointer& row) { return !row->playerData.hasBeenReduced; };
  // Ends the chain when everybody has been reduced; the next batch starts it again.
  if (std::ranges::none_of(listData_, isDue)) return;
  // Set up before the early returns below, or the drops would stop once the table was covered.
  ScheduleDrop(4.5, 10.5);
  if (isCovered()) return;
  std::vector<int> due;
  // The last visible row may be the "show more" one, which isn't in listData_: with 16 players it
  // has index 16 and is cut to 15.
  const int last = std::min(attributeScroller->LastVisibleIndex(), NumberOfEntries() - 1);
  for (int i = attributeScroller->FirstVisibleIndex(); i <= last; ++i) {
    if (isDue(listData_[std::size_t(i)])) due.push_back(i);
  }
  if (due.empty()) return;

  const int chosen = due[std::size_t(QRandomGenerator::global()->bounded(int(due.size())))];
  Zarvo::Player& player = listData_[std::size_t(chosen)]->playerData;
  const qint64 before = player.transfer->price, amount = player.transfer->LowerPrice();
  // Nothing was taken off, so he isn't marked and may be chosen again.
  if (amount == 0) return;
  // Without a view for the row there is no shake, but the price has fallen all the same.
  if (const auto* view = qobject_cast<AttributesCellView*>(attributeScroller->CellViewAt(chosen))) {
    ZarvoHelper::ShakeIt(amount, before, *view->priceTag, view->priceTag);
  }
  player.hasBeenReduced = true;
}
