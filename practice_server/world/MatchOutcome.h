#pragma once

#include "practice_server/world/MatchSimulation.h"
#include "practice_server/world/World.h"

/// What a match brings its clubs. Their managers are told the same as is booked.
namespace Matches {

qint64 bonusFor(const World& world, const Match& match, int club);
/// The manager's points by what they are for, the result first.
Json experienceFor(const World& world, const Match& match, int club);
int sumOf(const Json& points);

/// The match is over: all that follows from it for both clubs and their players.
void conclude(World& world, Match& match, const MatchSimulation& simulation);
/// Nobody plays against a club that cannot field a team.
void forfeit(World& world, Match& match, bool isHomeThere);

/// Somebody else has taken the place of a club: its results count for nobody any more, as in a league that one leaves.
void forget(World& world, int club);

}  // namespace Matches
