#pragma once

#include "practice_server/MatchSimulation.h"
#include "practice_server/Router.h"

/// Who plays whom in the world, and what became of it. A match is one JSON object in the world: the two clubs by
/// number, its "type" ("l", "c" or "f"), its "time", and after the whistle "played" with line-ups, report and result.
namespace Matches {

constexpr int toKickOff = 25 * 60;  // seconds until the next league match when it is first asked for

Json& find(World& world, const QString& id);

/// The rounds of a manager's league season, which never ends. The first ones are over when he comes.
Json& leagueRound(World& world, const Json& user, int round);
int currentRound(World& world, const Json& user);
/// His next cup match, which nobody can start before its time.
Json& cupTie(World& world, const Json& user);

bool isPlayed(const Json& match);
qint64 secondsToKickOff(const Json& match);  // 0 when it may begin

/// Both clubs as they would start now, with tactics and line-ups.
Json clubsOf(World& world, const Json& match);
bool canField(const Json& club);
MatchSimulation begin(const Json& match, const Json& clubs);
/// Writes down what happened, and returns what the managers are told of the result.
Json record(Json& match, const Json& clubs, const MatchSimulation& simulation);
/// The same for a match that counts: the clubs are paid, and their form changes.
Json settle(World& world, Json& match, const Json& clubs, const MatchSimulation& simulation);
/// A club that cannot field seven players loses without a kick.
void forfeit(World& world, Json& match, const Json& clubs);

}  // namespace Matches
