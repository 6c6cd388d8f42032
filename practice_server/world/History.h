#pragma once

#include "practice_server/world/World.h"

/// What a club remembers.
namespace History {

/// The seasons of a club, the newest first, with the one under way.
Json seasonsOf(const World& world, const Club& club);
Json recordsOf(const World& world, const Club& club);
Json biggestWin(const World& world, const Club& club);
/// The best of its players and transfers, so that nobody is forgotten who leaves.
Json marksOf(const World& world, const Club& club);

}  // namespace History
