#pragma once

#include "practice_server/world/MatchSimulation.h"
#include "practice_server/world/World.h"

/// Plays matches: live, at once, or once more for those who want to see them.
namespace Matches {

/// The user who kicks off may follow the match and give orders. Nothing begins when a club cannot field seven players.
std::optional<MatchSimulation> begin(World& world, Match& match);
/// Lets them play without being told of it.
void playOut(World& world, Match& match);
/// False when it can't be done.
bool carryOut(MatchSimulation& match, const Match::Order& order);
/// Begun before the program ended, it comes to the same end as it would have without more orders.
void finish(World& world, Match& match);
/// The end of a match that was told live. Returns what the managers are told of the result.
Json settle(World& world, Match& match, const Json& clubs, const MatchSimulation& simulation);
/// "clubs", "report" and "postmatch" of a match that is over.
Json told(World& world, Match& match);

}  // namespace Matches
