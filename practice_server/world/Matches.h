#pragma once

#include "practice_server/world/World.h"

/// Which matches there are, when they are played, and who takes part.
namespace Matches {

Match& arrange(World& world, int home, int away, Match::Type type, int round, int stage = 1, int group = 0);
Match& find(World& world, const QString& id);
/// The match that a club plays next, or none: one that is live, else the earliest. It is of that competition;
/// without one, of the league or a cup. Pointers last until another match is arranged.
const Match* nextOf(const World& world, int club, std::optional<Match::Type> competition = {});

/// All that a club takes part in, round by round; within one, what is over comes first, in the order of play.
std::vector<const Match*> allOf(const World& world, int club);

/// What a manager has arranged himself is played when he likes, if need be in a later round.
bool waitsForManager(const World& world, const Match& match);
/// A cup match begins in the middle of its round, any other one when a manager likes.
qint64 kickOffOf(const World& world, const Match& match);         // Unix time
qint64 secondsToKickOff(const World& world, const Match& match);  // 0 when it may begin
qint64 secondsLeft(const World& world, const Match& match);  // until it is played without its managers; -1 for never
bool needsWinner(const World& world, const Match& match);
bool isCup(const Match& match);
/// Only what is played for points or a cup fills the stands, and costs cards and injuries.
bool counts(const Match& match);
/// Whether a club plays in it itself: until a new one has a league, others play there for it, and what they win isn't
/// its own.
bool takesPart(const World& world, int club, const Match& match);
/// A match of the ladder in which no user plays: there are so many that none is kept.
bool isForgotten(const World& world, const Match& match);
/// Lists and groups leave out what others have played for a club.
bool isTold(const World& world, const Match& match);

Club::Result resultFor(const World& world, const Match& match, int club);
/// Of this season, in the order of play.
std::vector<Club::Result> resultsOf(const World& world, int club);

}  // namespace Matches
