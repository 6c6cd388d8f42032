#pragma once

#include "practice_server/world/World.h"

/// What time brings: the fixtures of a season, the matches and money of a round, and what changes in between.
namespace Season {

void begin(World& world);      // arranges its matches
void playRound(World& world);  // whatever nobody has played himself
void turn(World& world);       // prizes, promotion, older players, and the next season begins

/// Managers are ranked by their rating on the ladder, and by the points of a season's world tour.
enum class Ranking { Ladder, WorldTour, LastWorldTour };
int pointsOf(const Club& club, Ranking ranking);
/// Clubs with equal points share a place. Those that have none yet stand below each other all the same.
bool isAhead(const Club& club, const Club& other, Ranking ranking);
/// The credits that a place brings at the end of the season, if the club has played for it.
int rankPrize(const Club& club, Ranking ranking, int place);

/// The day of the season, as managers count: from 1 to 14, the last match day.
int dayOf(const World& world);
/// The clubs of a league by number, best first.
std::vector<int> table(const World& world, int league);
/// A club's season so far, as its history will show it.
Json review(const World& world, const Club& club);
/// The same of the season that began with that round.
Json review(const World& world, const Club& club, int firstRound);
/// A club that came into its league in this season can't go down at its end.
bool isSpared(const World& world, const Club& club);
/// Whether this season's cups were drawn before the club got into its league.
bool missesCups(const World& world, const Club& club);
/// The league in which a club played a season of its history.
int leagueOf(const Json& season);
/// By which a club is judged and paid: the place that its points for each match are worth, or the better one in the
/// table. Whoever came during the season had fewer matches than the others.
int deservedPlace(const Json& season);
/// What a club wins with its place in the league and with its cups.
qint64 prizeFor(const Json& season);
int lastPlace(const Club& club);    // in the league of the last season
int placeBefore(const Club& club);  // in that before the world began: another one for each club of a league
/// The matches of a competition in this season.
std::vector<const Match*> matches(const World& world, Match::Type type);

}  // namespace Season
