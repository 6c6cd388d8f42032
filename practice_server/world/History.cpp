#include "practice_server/world/History.h"

#include <cmath>

#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace History {
namespace {

/// How many go down from a league, and so many come up for them.
int fallingFrom(int league) { return Rules::clubsInLeague + 1 - Rules::leagues[std::size_t(league)].firstDown; }

struct Finish {
  int league, place;
};

/// The season after which a club plays in a league. Of its clubs, each has to be given another place: the first of them
/// have come up, the last have come down.
Finish seasonThatLedTo(int league, int place) {
  const bool isTop = league + 1 == int(Rules::leagues.size());
  const int risen = fallingFrom(league), fallen = isTop ? 0 : fallingFrom(league + 1);
  if (place <= risen) return {league - 1, place};
  if (place > Rules::clubsInLeague - fallen) return {league + 1, place};
  return {league, place - risen + fallen};  // as many have left it
}

/// The places from 0 in another order.
int shuffled(int place, int count, Dice dice) {
  static constexpr std::array steps{3, 5, 9, 11, 13};  // so that no two places become one, in a league or in two
  const int step = dice.oneOf(steps);
  return (place * step + dice.pick(0, count - 1)) % count;
}

/// Two leagues at a time are equally good at cups, and the better ones get further.
std::string cupRoundBefore(const Finish& finish, int season) {
  // So many clubs got at least that far.
  static constexpr std::array rounds{std::pair(1, "won"),    std::pair(2, "runnerup"), std::pair(4, "semi"),
                                     std::pair(8, "1/4"),    std::pair(16, "1/8"),     std::pair(32, "1/16"),
                                     std::pair(40, "1/32"),  std::pair(56, "1/64"),    std::pair(88, "1/128"),
                                     std::pair(140, "1/256")};
  constexpr int leagues = int(Rules::leagues.size()), pot = 2 * Rules::clubsInLeague;
  static_assert(rounds.back().first == leagues * Rules::clubsInLeague);
  const int rank = (leagues - 1 - finish.league) * Rules::clubsInLeague + finish.place - 1;
  const int better = rank - rank % pot + shuffled(rank % pot, pot, {std::uint64_t(season)});
  return std::ranges::upper_bound(rounds, better, {}, &std::pair<int, const char*>::first)->second;
}

/// What a club did before the world began. A manager's club is new.
Json seasonsBefore(const Club& club) {
  Json seasons = Json::array();
  int next = club.history.empty() ? club.league : Season::leagueOf(club.history.front());
  int place = Season::placeBefore(club);
  for (int season = Rules::seasonsBefore; season > 0 && !club.isManaged; --season) {
    Dice dice{std::uint64_t(club.id() * 100 + season)};
    const Finish finish = seasonThatLedTo(next, place);
    const int won = 18 - finish.place, drawn = dice.pick(4, 6);  // a better place has more points
    seasons.push_back({{"season", season},
                       {"division", Rules::leagues[std::size_t(finish.league)].division},
                       {"league_type", Rules::leagues[std::size_t(finish.league)].type},
                       {"matches", Rules::roundsInSeason},
                       {"won", won},
                       {"drawn", drawn},
                       {"lost", Rules::roundsInSeason - won - drawn},
                       {"goals", 2 * won + drawn + dice.pick(0, 9)},
                       {"goals_against", 2 * (Rules::roundsInSeason - won) - drawn + dice.pick(0, 5)},
                       {"points", 3 * won + drawn},
                       {"rank", finish.place},
                       {"cup_round", cupRoundBefore(finish, season)},
                       {"cl_round", "not_qualified"}});
    next = finish.league;
    place = 1 + shuffled(finish.place - 1, Rules::clubsInLeague, {std::uint64_t(season)});
  }
  std::ranges::reverse(seasons);
  return seasons;
}

/// What a club has played, the oldest match first: all that was ever played for a user, of others this season's.
std::vector<Club::Result> resultsOf(const World& world, const Club& club) {
  if (club.isManaged) return club.results;
  const int number = world.numberOf(club);
  std::vector<Club::Result> results;
  for (const Match& match : world.matches()) {
    if (match.isPlayed() && match.has(number)) results.push_back(Matches::resultFor(world, match, number));
  }
  return results;
}

int leadOf(const Club::Result& result) { return result.own - result.theirs; }

/// The score as the club sees it, its own goals first.
Json card(const World& world, const Club::Result& result) {
  const std::string score = std::to_string(result.own) + "-" + std::to_string(result.theirs);
  const Json& rival = world.clubs()[std::size_t(result.rival)].card;
  return {{"result", score},
          {"score", score},
          {"lead", leadOf(result)},
          {"time", result.time},
          {"opponent", rival["name_medium"]}};
}

template <typename Worth>
Json bestMatch(const World& world, const std::vector<Club::Result>& results, Worth worth) {
  const auto best = std::ranges::max_element(results, {}, worth);
  if (best != results.end() && std::invoke(worth, *best) > 0) return card(world, *best);
  return {{"result", "-"}, {"score", "-"}, {"time", 0}, {"opponent", "-"}};
}

template <typename Goes>
Json longestStreak(const std::vector<Club::Result>& results, Goes goes) {
  Json longest{{"amount", 0}, {"time_from", 0}, {"time_to", 0}};
  int length = 0;
  for (std::size_t i = 0; i < results.size(); ++i) {
    length = goes(results[i]) ? length + 1 : 0;
    if (length <= longest["amount"].get<int>()) continue;
    longest = {
        {"amount", length}, {"time_from", results[i + 1 - std::size_t(length)].time}, {"time_to", results[i].time}};
  }
  return longest;
}

Json markOf(qint64 player, qint64 amount, int season) {
  return {{"player_id", player},
          {"player_name", player == 0 ? "-" : Names::player(player).last},
          {"amount", amount},
          {"player_country", player == 0 ? "" : Names::countryOf(player)},
          {"season", season}};
}

struct PlayersMark {
  const char *name, *figure;
  bool isOfOneSeason;
};
constexpr std::array playersMarks{PlayersMark{"most_goals_in_a_season", "goals", true},
                                  PlayersMark{"most_assists_in_a_season", "assists", true},
                                  PlayersMark{"highest_rating_in_a_season", "avg_rating", true},
                                  PlayersMark{"most_goals", "goals", false},
                                  PlayersMark{"most_assists", "assists", false},
                                  PlayersMark{"most_matches_played", "matches", false}};

void raise(Json& records, const char* name, Json mark) {
  if (!records.contains(name) || records[name]["amount"] < mark["amount"]) records[name] = std::move(mark);
}

/// What a player has done for this club, season by season.
void addMarks(const World& world, const Club& club, const Player& player, Json& records) {
  std::vector<Json> seasons{seasonOf(world, club, player)};
  for (const Json& past : {player.career, careerBefore(world, player)}) {
    for (const Json& season : past) {
      if (season["club"]["id"] == club.id()) seasons.push_back(season);
    }
  }
  for (const auto& [name, figure, isOfOneSeason] : playersMarks) {
    qint64 sum = 0;
    for (const Json& season : seasons) {
      const qint64 amount = std::llround(season[figure].get<double>());
      sum += amount;
      if (isOfOneSeason) raise(records, name, markOf(player.id, amount, season["season"]));
    }
    if (!isOfOneSeason) raise(records, name, markOf(player.id, sum, 0));
  }
}

int seasonAt(const World& world, qint64 time) {
  const qint64 start = world.startOf(world.round() - world.roundOfSeason());
  const qint64 length = qint64(Rules::roundsInSeason) * world.roundLength();
  return world.seasonNumber() - (time < start ? 1 + int((start - time) / length) : 0);
}

/// With sign -1 the one with the fewest, where the season under way doesn't count: it is the first.
Json bestSeason(const Json& seasons, const char* what, int sign) {
  const auto first = seasons.begin() + (sign < 0 && seasons.size() > 1);
  const auto best = std::ranges::max_element(first, seasons.end(), {},
                                             [&](const Json& season) { return sign * season[what].get<int>(); });
  return {{"amount", (*best)[what]}, {"season", (*best)["season"]}};
}

}  // namespace

Json biggestWin(const World& world, const Club& club) {
  const Json latest = bestMatch(world, resultsOf(world, club), leadOf);
  const Json before = club.marks.value("biggest_win", latest);
  return before.value("lead", 0) > latest.value("lead", 0) ? before : latest;
}

Json seasonsOf(const World& world, const Club& club) {
  Json seasons = seasonsBefore(club);
  for (const Json& season : club.history) seasons.push_back(season);
  seasons.push_back(Season::review(world, club));
  std::ranges::reverse(seasons);
  return seasons;
}

Json marksOf(const World& world, const Club& club) {
  Json marks = club.marks;
  for (const char* name : {"most_expensive_purchase", "most_expensive_sale"}) raise(marks, name, markOf(0, 0, 0));
  for (const Player& player : club.squad) addMarks(world, club, player, marks);
  for (const Transfer& transfer : world.transfers()) {
    const Json mark = markOf(transfer.player, transfer.price, seasonAt(world, transfer.time));
    if (transfer.to == club.id()) raise(marks, "most_expensive_purchase", mark);
    if (transfer.from == club.id()) raise(marks, "most_expensive_sale", mark);
  }
  return marks;
}

Json recordsOf(const World& world, const Club& club) {
  const std::vector<Club::Result> results = resultsOf(world, club);
  const Json seasons = seasonsOf(world, club);
  const auto streak = [&](auto goes) { return longestStreak(results, goes); };
  Json records = marksOf(world, club);
  records.update({{"first_season", seasons.size() == 1},
                  {"greatest_loss", bestMatch(world, results, [](const auto& result) { return -leadOf(result); })},
                  {"biggest_win", biggestWin(world, club)},
                  {"most_goals_in_a_match", bestMatch(world, results, &Club::Result::own)},
                  {"most_matches_won_in_a_row", streak([](const auto& result) { return leadOf(result) > 0; })},
                  {"most_matches_lost_in_a_row", streak([](const auto& result) { return leadOf(result) < 0; })},
                  {"longest_streak_without_scoring", streak([](const auto& result) { return result.own == 0; })},
                  {"longest_streak_without_conceding", streak([](const auto& result) { return result.theirs == 0; })},
                  {"fewest_goals_against_season", bestSeason(seasons, "goals_against", -1)},
                  {"fewest_goals_scored_season", bestSeason(seasons, "goals", -1)},
                  {"fewest_points_season", bestSeason(seasons, "points", -1)},
                  {"most_points_season", bestSeason(seasons, "points", 1)},
                  {"most_goals_scored_season", bestSeason(seasons, "goals", 1)},
                  {"most_goals_against_season", bestSeason(seasons, "goals_against", 1)}});
  return records;
}

}  // namespace History
