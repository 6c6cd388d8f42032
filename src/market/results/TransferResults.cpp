/*
 * Runs a search on the market and keeps its players in players_, from which either view, binder or
 * table, is filled. Search() loads the first batch and then repeats the question when an offer is
 * due to end; further batches are asked for from received_ on. News of a player goes through
 * Refresh() or Remove(), which keep the list and the views in step.
 */
#include "market/results/TransferResults.h"

#include "core/config/PageState.h"
#include "core/util/Replies.h"
#include "market/search/TransferSearch.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "players/PlayerDeals.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr auto market = "transfer/get-transfer-list";

}  // namespace

void read(const Json& json, TransferListReply& reply) {
  const Members member(json);
  reply.transfers = Zarvo::Player::PlayersFromToken(json.at("transfers"));
  member("maximum_budget", reply.maximumBudget);
  member("current_budget", reply.currentBudget);
}

void TransferResults::componentComplete() {
  SceneItem::componentComplete();
  buttonBackToSearch->ButtonClick = [] { BackToSearch(); };
  buttonView->ButtonClick = [this] { SwitchView(); };
  binder->OnAdditionalPlayersRequest = [this] { LoadAdditionalEntries(); };
  attributes->OnShowMoreCellView = [this] { LoadAdditionalEntries(); };
  PlayerDeals::Instance().OnPlayerBought.add(*this, [this](qint64 player) { Remove(player); });
  PlayerDeals::Instance().OnPlayerPriced.add(*this, [this](const Zarvo::Player& player) { Refresh(player); });
}

void TransferResults::BackToSearch() { PageManager::Instance().ShowPage(PageState::Page_Transfer, {}, false); }

void TransferResults::Search(const Http::Fields& request, bool forGoalkeepers) {
  request_ = request;
  areGoalkeepers_ = forGoalkeepers;
  const APICallManager::Call question{market, request};
  // Players who are listed already stay in their places.
  const auto refresh = dataTo<TransferListReply>([this](const TransferListReply& reply) {
    // Refresh() passes over players who aren't listed, so new ones in the reply don't turn up
    // here.
    for (const Zarvo::Player& player : reply.transfers) Refresh(player);
    DropEnded();
    ShowWages(reply);
    // Taken after DropEnded(), so that an offer that is over doesn't set the next time.
    return NextEnd();
  });
  waiting->LoadOnce<TransferListReply>(question, [this, question, refresh](const TransferListReply& reply) {
    PlayersFound(reply);
    refreshWhenDue(*waiting, question, refresh, NextEnd());
  });
}

void TransferResults::PlayersFound(const TransferListReply& reply) {
  if (OnPlayersFound) OnPlayersFound(!reply.transfers.empty());
  if (reply.transfers.empty()) {
    return waiting->ShowEmpty(
        text("Players/Transfer/NoPlayersFound_TransferSearch") + "\n" + text("Players/Transfer/GobackToAdjust"),
        text("Misc/Buttons/Back"), BackToSearch);
  }
  players_ = reply.transfers;
  received_ = int(players_.size());
  // 16 players mean that there may be more, 15 that the market is at its end.
  hasMore_ = received_ >= resultsPerLoad;
  ShowWages(reply);
  ShowView();
}

void TransferResults::ShowWages(const TransferListReply& reply) {
  wages->setActive(reply.maximumBudget.has_value());
  const double budget = reply.maximumBudget.value_or(0);
  // A budget of 0 means no limit. If the reply has none at all, the bar is hidden above.
  wages->SetWagesStats(budget, reply.currentBudget, budget <= 0);
}

void TransferResults::SwitchView() {
  AgePrices();
  showsTable_ = !showsTable_;
  ShowView();
}

void TransferResults::ShowView() {
  binder->setActive(!showsTable_);
  attributes->setActive(showsTable_);
  Q_EMIT viewChanged();
  if (showsTable_) {
    // FillSquadAttributeData() appends, so without this the players would be listed twice when the
    // table is shown again.
    attributes->Clear(areGoalkeepers_);
    return attributes->FillSquadAttributeData(players_, hasMore_);
  }
  binder->enableContinousLoading = hasMore_;
  binder->Activate(players_, SortingOption::DONT_SORT);
}

void TransferResults::LoadAdditionalEntries() {
  PageManager::ShowLoadingOverlay();
  const auto onReply = [this](const Json& reply) {
    PageManager::HideLoadingOverlay();
    // A reply that can't be read counts as a failure, like a request that fails.
    const auto more = dataIn<TransferListReply>(reply);
    more ? OnAdditionalPlayersLoadSuccess(*more) : binder->RequestFailed();
  };
  const auto onFail = [this](const QString&) {
    PageManager::HideLoadingOverlay();
    binder->RequestFailed();
  };
  APICallManager::Instance().Ask(
      {.path = market, .fields = TransferSearch::continued(request_, received_), .tellsUser = true}, {*this, onReply},
      {*this, onFail});
}

void TransferResults::OnAdditionalPlayersLoadSuccess(const TransferListReply& reply) {
  // Counts those who come twice too, since it is a place in the server's list: 16 and then 16 with
  // 2 known make received_ 32, but players_ 30. For the same reason hasMore_ goes by the whole
  // reply.
  received_ += int(reply.transfers.size());
  hasMore_ = int(reply.transfers.size()) >= resultsPerLoad;
  std::vector<Zarvo::Player> more = reply.transfers;
  // The market changes between two requests, so a player may come twice.
  std::erase_if(more,
                [this](const auto& player) { return std::ranges::count(players_, player.id, &Zarvo::Player::id); });
  // Before the new ones are added, as their prices are fresh from the server.
  AgePrices();
  players_.insert(players_.end(), more.begin(), more.end());
  if (showsTable_) return attributes->FillSquadAttributeData(more, hasMore_);
  binder->enableContinousLoading = hasMore_;
  binder->UpdatePlayersData(more, true);
}

void TransferResults::AgePrices() {
  for (Zarvo::Player& player : players_) {
    if (player.transfer) player.transfer->LowerPrice();
  }
}

void TransferResults::Refresh(const Zarvo::Player& now) {
  if (!now.transfer) {
    binder->PlayerSoldNumber(now.id);
    return Remove(now.id);
  }
  const auto known = std::ranges::find(players_, now.id, &Zarvo::Player::id);
  if (known == players_.end()) return;
  *known = now;
  binder->RefreshPlayer(*known);
  attributes->RefreshPlayer(*known);
}

DueIn TransferResults::NextEnd() const {
  DueIn next;
  // Turns the expiry of an offer into the time left from now; without any offer the result stays
  // empty.
  for (const Zarvo::Player& player : players_) {
    if (player.transfer) next = soonest({next.value_or(0), player.transfer->expiry - gameClock().unixTime()});
  }
  return next;
}

/// A reply has only the first ones of the market, so it doesn't tell of all who have left.
void TransferResults::DropEnded() {
  // One time for all of them. An expiry of 0 or less doesn't count as ended; one of exactly now
  // does.
  const auto hasEnded = [now = gameClock().unixTime()](const Zarvo::Player& player) {
    return player.transfer && player.transfer->expiry > 0 && player.transfer->expiry <= now;
  };
  // A copy, because Remove() erases from players_ while the loop runs.
  const std::vector<Zarvo::Player> known = players_;
  for (const Zarvo::Player& player : known) {
    if (!hasEnded(player)) continue;
    binder->PlayerSoldNumber(player.id);
    Remove(player.id);
  }
  // Reloads when the last ones have just gone, but not for a list that was empty before.
  if (players_.empty() && !known.empty()) waiting->Reload();
}

void TransferResults::Remove(qint64 player) {
  // The next request must begin one place earlier, or it would skip somebody: 32 received and one
  // gone makes 31.
  received_ -= int(std::erase_if(players_, [=](const auto& known) { return known.id == player; }));
  attributes->Remove(player);  // the book does so by itself
}
