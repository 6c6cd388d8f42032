#pragma once

#include "records/Player.h"

/// A club's players in the order of their list, and the best of each line.
struct ClubPlayers {
  /// Sorted by matches played; among equals goalkeepers stand before defenders, midfielders and attackers.
  explicit ClubPlayers(std::vector<Zarvo::Player> squad);

  std::vector<Zarvo::Player> players;
  std::array<std::optional<Zarvo::Player>, 4> best;  // goalkeeper, defender, midfielder, attacker
};
