/*
 * Sorts in place from the highest value down; the sort is stable, so equal players keep their
 * earlier order.
 */
#include "players/binder/PlayerOrder.h"

#include <algorithm>

using Zarvo::Player;

void sortPlayers(std::vector<Player>& players, SortingOption order) {
  const auto byHighest = [&](auto valueOf) { std::ranges::stable_sort(players, std::greater(), valueOf); };
  switch (order) {
    case SortingOption::QUALITY:
      return byHighest(&Player::GetBestQualityVal);
    case SortingOption::POSITION:
      // Pairs compare the position first: (3, 70) comes before (3, 65), and both before (2, 90).
      return byHighest(
          [](const Player& player) { return std::pair(player.FieldPosToInt(), player.GetBestQualityVal()); });
    case SortingOption::AGE:
      return byHighest(&Player::born_seconds);
    case SortingOption::VALUE:
      return byHighest(&Player::sellPrice);
    case SortingOption::POTENTIAL:
      return byHighest(&Player::potential);
    default:
      return;
  }
}
