#include "players/rows/PlayerCardCellView.h"

#include "platform/scene/childrenOf.h"

void PlayerCardCellView::FillPlayerCardData(Scroller& list, std::vector<Zarvo::Player> players) {
  constexpr std::size_t inRow = 5;
  const auto priceOf = [](const Zarvo::Player& player) { return player.transfer ? player.transfer->price : 0; };
  std::erase_if(players, [&](const Zarvo::Player& player) { return priceOf(player) <= 0; });
  std::ranges::stable_sort(players, {}, priceOf);
  std::vector<PlayerCardData> rows;
  for (const Zarvo::Player& player : players) {
    if (rows.empty() || rows.back().players.size() == inRow) rows.emplace_back();
    rows.back().players.push_back(player);
  }
  list.AddKind<PlayerCardCellView>();
  list.SetRows(rows);
}

void PlayerCardCellView::SetData(const PlayerCardData& row) {
  std::size_t next = 0;
  for (auto* card : childrenOf<PlayerCardController2D>(*cards)) {
    card->setActive(next < row.players.size());
    if (!card->isActive()) continue;
    const Zarvo::Player& player = row.players[next++];
    card->GenerateCardInfo(player);
    card->SetPriceLabel(player.transfer->price);
  }
}
