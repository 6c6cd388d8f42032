#pragma once

#include "practice_server/world/World.h"

/// What a club remembers.
namespace History {

/// The seasons of a club, the newest first, with the one under way.
Json seasonsOf(const World& world, const Club& club);
Json recordsOf(const World& world, const Club& club);
/// The best of its matches, players and transfers.
Json marksOf(const World& world, const Club& club);
/// To be called before the world forgets matches and transfers, and before a player leaves: the best of them stays.
void remember(const World& world, Club& club);
void remember(const World& world, Club& club, const Player& player);

}  // namespace History
