#include "club/seasons/ClubSeason.h"

#include <cmath>

#include "platform/Translations.h"
#include "records/roundNames.h"

namespace {

using Type = Zarvo::Club::LeaguelLevelType;

/// "1/8" is short and known by all. Rounds with more ties are numbered, as on the cup's own page.
QString nameOf(const QString& round) {
  constexpr int mostTies = 8;
  const int ties = round.section("1/", 1).toInt();
  return ties > mostTies ? cupRoundName(1 + int(std::log2(ties))) : round;
}

Honour cupRun(const QString& round, bool isRunning) {
  if (round.isEmpty() || round == "not_qualified" || round == "not_drawn") return {.words = "-"};
  if (round == "won") return isRunning ? Honour{.words = "1/1"} : Honour{Honour::Trophy};
  if (round == "runnerup") return isRunning ? Honour{.words = "1/1"} : Honour{Honour::Silver};
  if (round == "semi") return isRunning ? Honour{.words = "1/2"} : Honour{Honour::Bronze};
  return {.words = nameOf(round)};
}

}  // namespace

Type ClubSeason::league() const { return Zarvo::Club::ClubLeagueTypeFromToken(leagueType.toLower(), division); }

int ClubSeason::height() const {
  constexpr int superLeague = 1000, premierDivision = 2000;
  const Type type = league();
  if (type == Type::gold) return premierDivision;
  // Leagues are numbered from the lowest on, the super league's divisions from the highest.
  return type == Type::bronze || type == Type::silver ? superLeague - division : division;
}

Honour leagueHonour(const ClubSeason& season) {
  const bool isWon = !season.isRunning && season.place >= 1 && season.place <= 3;
  if (season.place < 1) return {.words = "-"};  // of a club that has no league yet
  return isWon ? Honour{Honour::Kind(season.place)} : Honour{.words = QString::number(season.place)};
}

Honour cupHonour(const ClubSeason& season) { return cupRun(season.cupRound, season.isRunning); }

Honour championsLeagueHonour(const ClubSeason& season) {
  if (season.championsLeagueRound == "GS") {
    return {.words = text("Tournaments/RoundNames/Group Stage.abbr")};
  }
  return cupRun(season.championsLeagueRound, season.isRunning);
}

void read(const Json& json, ClubSeason& season) {
  const Members member(json);
  member("season", season.season);
  member("division", season.division);
  member("league_type", season.leagueType);
  member("matches", season.matches);
  member("won", season.won);
  member("drawn", season.drawn);
  member("lost", season.lost);
  member("goals", season.goals);
  member("goals_against", season.goalsAgainst);
  member("points", season.points);
  member("rank", season.place);
  member("cup_round", season.cupRound);
  member("cl_round", season.championsLeagueRound);
}

void read(const Json& json, ClubSeasonsReply& reply) {
  const Members member(json);
  Json update;
  reply.isUpdating = member("season_update", update);
  member("stats", reply.seasons);
  for (ClubSeason& season : reply.seasons) season.isRunning = season.season == reply.seasons.front().season;
}
