/*
 * Creates matches when they are first asked for, keeps them in the world's data under their id,
 * and writes down how they end. clubsOf takes a snapshot of both sides, begin turns it into a
 * simulation, and record or settle stores the outcome; forfeit does so without a simulation. The
 * key "played" marks a match as over, and currentRound and cupTie step from match to match by it.
 * The references returned point into the world's data, so changes made through them stay.
 */
#include "practice_server/Matches.h"

#include <algorithm>

namespace Matches {
namespace {

constexpr qint64 firstMatchId = 9'500'000'000;
constexpr int roundsBefore = 5;  // already played when a manager comes
constexpr int cupRounds = 500;   // numbers of cup ties start here
constexpr int cupKickOff = 120;  // seconds from when it is first asked for

/// A match of the user's club against the next one of the league.
Json& make(World& world, const Json& user, int number, const char* type, qint64 time) {
  const int own = user["club"], clubs = int(world.clubs().size());
  // Each club has a thousand ids: club 7 with number 12 gets 9'500'007'012.
  const qint64 id = firstMatchId + own * 1000 + number;
  Json& match = world.data()["matches"][std::to_string(id)];
  // A known match comes back as it is, so type and time count only at the first call.
  if (!match.is_null()) return match;

  // The step lies between 1 and clubs - 1, so a club never meets itself. With 20 clubs, club 3
  // meets 4 for number 0, 2 for number 18, and 4 again for number 19. At least two clubs are
  // needed.
  const int other = (own + 1 + number % (clubs - 1)) % clubs;
  const bool isHome = number % 2 == 0;
  // Rounds are told from 1: number 0 of the league and number 500 of the cup both become round 1.
  match = {{"id", id},     {"home", isHome ? own : other},    {"away", isHome ? other : own},
           {"type", type}, {"round", number % cupRounds + 1}, {"time", time}};
  return match;
}

Json sides(const Json& home, const Json& away) { return {{"home", home}, {"away", away}}; }

int experience(int own, int theirs) { return own > theirs ? 30 : own == theirs ? 15 : 5; }

// A 2:0 gives the winner 30 + 4 + 5 = 39 and the loser 5; a 0:0 gives each side 15 + 5 = 20.
Json experienceOf(int own, int theirs) {
  Json breakdown{{own > theirs ? "match_win" : own == theirs ? "match_draw" : "match_loss", experience(own, theirs)}};
  if (own > 0) breakdown["match_goals"] = own * 2;
  if (theirs == 0) breakdown["match_clean_sheet"] = 5;
  int total = 0;
  for (const Json& points : breakdown) total += points.get<int>();
  return {{"total_xp", total}, {"breakdown", breakdown}};
}

// Gate money goes to the home side alone, and the bonus to the winner, so a draw brings none.
Json resultOf(const MatchSimulation& simulation, qint64 attendance) {
  const int home = simulation.goals(true), away = simulation.goals(false);
  constexpr int bonus = 50'000;
  return {{"xp", sides(experienceOf(home, away), experienceOf(away, home))},
          {"ratings", simulation.ratings()},
          {"ladder_pts", 0},
          {"score", simulation.score()},
          {"mom", simulation.manOfTheMatch()},
          {"attendance_cash", sides(attendance, 0)},
          {"bonus_cash", sides(home > away ? bonus : 0, away > home ? bonus : 0)},
          {"personnel_text", ""},
          {"routine", sides(0.1, 0.1)},
          {"possession", simulation.possession()},
          {"entering_league", false}};
}

/// As if it had been before the manager came: nobody is paid any more.
void makeHistory(World& world, Json& match) {
  const Json clubs = clubsOf(world, match);
  MatchSimulation simulation = begin(match, clubs);
  simulation.playOut();
  // record and not settle, so the form of the clubs stays as it was, too.
  record(match, clubs, simulation);
}

/// What a match changes at its clubs.
void reward(World& world, const Json& match, const Json& result) {
  const int home = match["home_score"], away = match["away_score"];
  for (const auto& [side, own, theirs] : {std::tuple("home", home, away), std::tuple("away", away, home)}) {
    Json& club = world.clubs()[match[side].get<int>()];
    Json& form = club["club_form"];
    form.push_back(own > theirs ? 3 : own == theirs ? 1 : 0);
    // Only the last five results are kept, the oldest first.
    if (form.size() > 5) form.erase(form.begin());
    // A forfeit passes null: it changes the form but brings no money.
    if (result.is_null()) continue;
    for (const char* income : {"attendance_cash", "bonus_cash"}) pay(club["cash"], result[income][side].get<qint64>());
  }
}

}  // namespace

Json& find(World& world, const QString& id) {
  Json& all = world.data()["matches"];
  // Looked up with find, because operator[] would add an empty match for an unknown id.
  const auto found = all.find(id.toStdString());
  if (found == all.end()) throw Error{"match_not_found"};
  return *found;
}

Json& leagueRound(World& world, const Json& user, int round) {
  // Round 5 starts 25 minutes after it is first asked for; asked for at the same moment, round 6
  // starts a day later and round 3 lies two days back.
  Json& match = make(world, user, round, "l", now() + (round - roundsBefore) * 86400 + toKickOff);
  if (round < roundsBefore && !isPlayed(match)) makeHistory(world, match);
  return match;
}

int currentRound(World& world, const Json& user) {
  // Comes to an end because a round that doesn't exist yet is created unplayed.
  int round = roundsBefore;
  while (isPlayed(leagueRound(world, user, round))) ++round;
  return round;
}

Json& cupTie(World& world, const Json& user) {
  for (int number = cupRounds;; ++number) {
    Json& match = make(world, user, number, "c", now() + cupKickOff);
    if (!isPlayed(match)) return match;
  }
}

bool isPlayed(const Json& match) { return match.contains("played"); }

qint64 secondsToKickOff(const Json& match) {
  // League matches don't wait here. A cup tie asked for 30 seconds after it was made still has 90
  // to go.
  return match["type"] == "c" ? std::max<qint64>(0, match["time"].get<qint64>() - now()) : 0;
}

Json clubsOf(World& world, const Json& match) {
  Json clubs;
  for (const char* side : {"home", "away"}) {
    clubs[side] = world.clubs()[match[side].get<int>()];
    Json& club = clubs[side];
    // The copy is stored with the match, which would otherwise keep the club's cash as well.
    club.erase("cash");
    const Json tactics = club.value("tactics", Json::object());
    club["match_data"] = {{"mentality", tactics.value("mentality", 4)},
                          {"attacking_style", tactics.value("playing_style", 1)},
                          {"focus", tactics.value("focus_side", 1)}};
    club["lineup"] = lineupOf(world, club);
  }
  return clubs;
}

bool canField(const Json& club) {
  return std::ranges::count_if(club["lineup"], [](const Json& one) { return isOnPitch(one["match_position"]); }) >= 7;
}

MatchSimulation begin(const Json& match, const Json& clubs) {
  // The last argument depends on the id alone, so a match that is begun again gets the same
  // number.
  return {clubs["home"], clubs["away"], match["type"] == "c", unsigned(match["id"].get<qint64>())};
}

Json record(Json& match, const Json& clubs, const MatchSimulation& simulation) {
  // Four for each fan of the home club: 10'000 fans bring 40'000.
  const Json result = resultOf(simulation, clubs["home"]["fans"].get<qint64>() * 4);
  match["home_score"] = simulation.goals(true);
  match["away_score"] = simulation.goals(false);
  match["played"] = {{"clubs", clubs}, {"report", simulation.report()}, {"postmatch", result}};
  return result;
}

// Nothing here asks whether the match is already over, so a second call would pay the clubs again.
Json settle(World& world, Json& match, const Json& clubs, const MatchSimulation& simulation) {
  const Json result = record(match, clubs, simulation);
  reward(world, match, result);
  return result;
}

void forfeit(World& world, Json& match, const Json& clubs) {
  // Only the home side is tested: if it can field a team it wins 3:0, otherwise the away side
  // does.
  const bool isHomeWin = canField(clubs["home"]);
  match["home_score"] = isHomeWin ? 3 : 0;
  match["away_score"] = isHomeWin ? 0 : 3;
  match["played"] = {{"clubs", clubs},
                     {"report",
                      {{"nomatch", clubs[isHomeWin ? "home" : "away"]["id"]},
                       {"home_score", match["home_score"]},
                       {"away_score", match["away_score"]}}}};
  reward(world, match, {});
}

}  // namespace Matches
