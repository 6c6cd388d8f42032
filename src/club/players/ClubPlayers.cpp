/*
 * Finds the best player of each line and then sorts the squad, highest values first.
 */
#include "club/players/ClubPlayers.h"

#include <algorithm>

ClubPlayers::ClubPlayers(std::vector<Zarvo::Player> squad) : players(std::move(squad)) {
  for (const Zarvo::Player& player : players) {
    // Positions run from 4 for a goalkeeper down to 1 for an attacker, giving the indexes 0 to 3.
    std::optional<Zarvo::Player>& first = best[std::size_t(4 - player.FieldPosToInt())];
    if (!first || player.TopSkillValue() > first->TopSkillValue()) first = player;
  }
  const auto rank = [](const Zarvo::Player& player) {
    return std::tuple(player.matches, player.FieldPosToInt(), player.TopSkillValue());
  };
  std::ranges::stable_sort(players, std::greater(), rank);
}
