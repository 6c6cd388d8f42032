#pragma once

#include "practice_server/world/MatchSimulation.h"
#include "practice_server/world/World.h"

/// How the client is told of a match.
namespace Matches {

const char* nameOf(Match::Type type);  // such as "league"
/// When it can be played, and whether the manager of that club may kick it off.
Json playInfo(const World& world, const Match& match, int club);
/// A match as lists show it to the manager of that club.
Json fixture(const World& world, const Match& match, int club);

/// Both teams as they play, with their clubs, tactics and line-ups.
Json clubsInMatch(World& world, const Team& home, const Team& away);
/// The same as they would start now.
Json clubsOf(World& world, const Match& match);
/// The same for the match on which a new manager learns. Somebody plays at the right of its attack.
Json clubsOfLesson(World& world, int club, bool isOwnChoice = true);

/// What the managers are told in the end.
Json resultOf(const World& world, const Match& match, const MatchSimulation& simulation);
Json resultOfLesson(const World& world, const MatchSimulation& simulation);

}  // namespace Matches
