#pragma once

#include "practice_server/network/Router.h"
#include "practice_server/world/MatchSimulation.h"

/// A match from the day it is arranged to what becomes of it.
namespace Matches {

Match& arrange(World& world, int home, int away, const char* type, int round, int stage = 1, int group = 0);
Match& find(World& world, const QString& id);
/// The match that a club plays next, or none: one that is live, else the earliest. It is of the competitions with these
/// codes; without any, of the league or a cup. Pointers last until another match is arranged.
const Match* nextOf(const World& world, int club, std::initializer_list<std::string_view> types = {});

/// All that a club takes part in, round by round; within one, what is over comes first.
std::vector<const Match*> allOf(const World& world, int club);

/// What a manager has arranged himself is played when he likes, if need be in a later round.
bool waitsForManager(const World& world, const Match& match);
/// A cup match begins in the middle of its round, any other one when a manager likes.
qint64 secondsToKickOff(const World& world, const Match& match);  // 0 when it may begin
qint64 secondsLeft(const World& world, const Match& match);  // until it is played without its managers; -1 for never
bool needsWinner(const World& world, const Match& match);
bool isCup(const Match& match);
/// Whether a club plays in it itself: until a new one has a league, others play there for it, and what they win isn't
/// its own.
bool takesPart(const World& world, int club, const Match& match);
/// Lists and groups leave out what others have played for a club.
bool isTold(const World& world, const Match& match);
const char* nameOf(const std::string& type);  // such as "league"

/// When it can be played, and whether the manager of that club may kick it off.
Json playInfo(const World& world, const Match& match, int club);
Club::Result resultFor(const World& world, const Match& match, int club);
/// A match as lists show it to the manager of that club.
Json fixture(const World& world, const Match& match, int club);

/// Both clubs as they would start now, with tactics and line-ups.
Json clubsOf(World& world, const Match& match);
/// The same for the match on which a new manager learns. Somebody plays at the right of its attack.
Json clubsOfLesson(World& world, int club, bool isOwnChoice = true);
/// The user who kicks off may follow the match and give orders. Nothing begins when a club cannot field seven players.
std::optional<MatchSimulation> begin(World& world, Match& match);
/// Lets them play without being told of it.
void playOut(World& world, Match& match);
/// Begun before the program ended, it comes to the same end as it would have without more orders.
void finish(World& world, Match& match);
/// The end of a match that was told live. Returns what the managers are told of the result.
Json settle(World& world, Match& match, const Json& clubs, const MatchSimulation& simulation);

Json resultOfLesson(const World& world, const MatchSimulation& simulation);
/// "clubs", "report" and "postmatch" of a match that is over.
Json told(World& world, const Match& match);

}  // namespace Matches
