#pragma once

#include "practice_server/world/World.h"

/// What the world tour pays a manager for all the points that he has ever won there.
namespace TourPrizes {

struct Prize {
  int points;
  std::string image;  // as the client knows it, such as "cash3" or "player_rare"
  int rarity = 0;     // of a player, from 0, or of a chest, from 1
  int amount = 0;
};

/// The easiest first.
const std::vector<Prize>& all();
/// The prizes of the level that a manager with so many points has reached.
std::vector<Prize> ofLevel(int points);
/// The first one that he has won and not taken yet, or none.
const Prize* claimable(const Tour& tour);
/// Pays a prize, and returns its rows as the client gets them. Players join the squad; a full one refuses them.
Json open(World& world, User& user, const Prize& prize);

Json card(const Prize& prize, const Tour& tour);

}  // namespace TourPrizes
