/*
 * Puts together a club's past: its seasons and its best marks. The seasons before the world began
 * are not stored but computed backwards from the club's league and place, with seeded dice, so
 * that each call gives the same ones. Those played come from club.history, the one under way from
 * Season::review. Marks pass through raise, which replaces an entry only by a greater one, so
 * gathering them again counts nothing twice. marksOf works on a copy of club.marks, while remember
 * writes into the club itself.
 */
#include "practice_server/world/History.h"

#include <cmath>
#include <functional>

#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace History {
namespace {

/// How many go down from a league, and so many come up for them.
int fallingFrom(int league) { return Rules::clubsInLeague + 1 - Rules::leagues[std::size_t(league)].firstDown; }

// Leagues count from 0, the lowest, to the top one, and places from 1, the best.
struct Finish {
  int league, place;
};

/// The season after which a club plays in a league. Of its clubs, each has to be given another place: the first of them
/// have come up, the last have come down.
Finish seasonThatLedTo(int league, int place) {
  const bool isTop = league + 1 == int(Rules::leagues.size());
  const int risen = fallingFrom(league), fallen = isTop ? 0 : fallingFrom(league + 1);
  // With 14 clubs, 2 risen and 3 fallen, places 1 and 2 were the same one league below, 12 to 14
  // the same one league above, and 3 to 11 had been 4 to 12. In the lowest league risen has to be
  // 0, or league - 1 would be -1.
  if (place <= risen) return {league - 1, place};
  if (place > Rules::clubsInLeague - fallen) return {league + 1, place};
  return {league, place - risen + fallen};  // as many have left it
}

/// The places from 0 in another order.
int shuffled(int place, int count, Dice dice) {
  // A step without a common factor with count reaches each place once. With count 14, step 3 and a
  // shift of 2, places 0, 1 and 5 become 2, 5 and 3; a step of 7 would send 0 and 2 to the same
  // place.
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
  // The last bound has to cover all clubs: then upper_bound finds an entry even for the worst of
  // them and never returns the end, which is dereferenced below.
  static_assert(rounds.back().first == leagues * Rules::clubsInLeague);
  // Rank 0 is the champion of the top league. Clubs are mixed only within their pot: if it has 28,
  // rank 30 lands between 28 and 55. The season alone is the seed, so all clubs share one order
  // and just one rank wins the cup.
  const int rank = (leagues - 1 - finish.league) * Rules::clubsInLeague + finish.place - 1;
  const int better = rank - rank % pot + shuffled(rank % pot, pot, {std::uint64_t(season)});
  // The first bound above the number of better clubs counts: 0 gives "won", 1 "runnerup", 2 and 3
  // "semi", 4 to 7 "1/4".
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
    // Place 1 wins 17 matches and place 14 wins 4. One more win brings 3 points and draws differ
    // by 2 at most, so the points follow the order of the table.
    const int won = 18 - finish.place, drawn = dice.pick(4, 6);  // a better place has more points
    // Goals fit the results: 2 for each win and 1 for each draw, and some by chance. Those against
    // follow the same rule, since 2 * (rounds - won) - drawn equals 2 * lost + drawn.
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
    // The place with which the club had entered this season is drawn from its final one. All clubs
    // share the seed, so two of a league never get the same place.
    place = 1 + shuffled(finish.place - 1, Rules::clubsInLeague, {std::uint64_t(season)});
  }
  std::ranges::reverse(seasons);
  return seasons;
}

// A managed club's records begin with the first season in its history, or with the present one if
// there is none. Others go back to season 1.
int firstSeason(const World& world, const Club& club) {
  if (!club.isManaged) return 1;
  return club.history.empty() ? world.seasonNumber() : club.history.front()["season"].get<int>();
}

int leadOf(const Club::Result& result) { return result.own - result.theirs; }

/// The first of the matches that are worth most, with the score as the club sees it: its own goals first.
template <typename Worth>
Json bestMatch(const World& world, const std::vector<Club::Result>& results, Worth worth) {
  // Without results this is the end, which must not be read. The amount is then 0, as it can be
  // for a club that never lost, and placeholders are returned.
  const auto best = std::ranges::max_element(results, {}, worth);
  const int amount = best == results.end() ? 0 : std::invoke(worth, *best);
  if (amount <= 0) return {{"amount", 0}, {"result", "-"}, {"score", "-"}, {"time", 0}, {"opponent", "-"}};
  const std::string score = std::to_string(best->own) + "-" + std::to_string(best->theirs);
  return {{"amount", amount},
          {"result", score},
          {"score", score},
          {"time", best->time},
          {"opponent", world.clubs()[std::size_t(best->rival)].card["name_medium"]}};
}

template <typename Goes>
Json longestStreak(const std::vector<Club::Result>& results, Goes goes) {
  Json longest{{"amount", 0}, {"time_from", 0}, {"time_to", 0}};
  int length = 0;
  for (std::size_t i = 0; i < results.size(); ++i) {
    length = goes(results[i]) ? length + 1 : 0;
    // Only a longer run replaces the longest, so the earliest of equal ones stays. A run of 3 that
    // ends at index 4 began at 4 + 1 - 3 = 2.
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

// The name is the key among the records, the figure that in a player's season. Either his best
// single season at the club counts or the sum of them all.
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

// A missing mark is set whatever its amount. Whoever only equals a record doesn't take it from its
// holder.
void raise(Json& records, const char* name, Json mark) {
  const auto amountOf = [](const Json& one) {
    return one.value("amount", one.value("lead", qint64(0)));  // as earlier worlds call that of a win
  };
  if (!records.contains(name) || amountOf(records[name]) < amountOf(mark)) records[name] = std::move(mark);
}

void addMatches(const World& world, const Club& club, Json& records) {
  std::vector<Club::Result> results;  // a friendly makes no record
  // Left out before the streaks are counted, a friendly doesn't break one either.
  std::ranges::copy_if(club.results, std::back_inserter(results), std::not_fn(&Club::Result::isFriendly));
  const auto raiseMatch = [&](const char* name, auto worth) { raise(records, name, bestMatch(world, results, worth)); };
  const auto raiseStreak = [&](const char* name, auto goes) { raise(records, name, longestStreak(results, goes)); };
  raiseMatch("biggest_win", leadOf);
  raiseMatch("greatest_loss", [](const Club::Result& result) { return -leadOf(result); });
  raiseMatch("most_goals_in_a_match", &Club::Result::own);
  raiseStreak("most_matches_won_in_a_row", [](const Club::Result& result) { return leadOf(result) > 0; });
  raiseStreak("most_matches_lost_in_a_row", [](const Club::Result& result) { return leadOf(result) < 0; });
  raiseStreak("longest_streak_without_scoring", [](const Club::Result& result) { return result.own == 0; });
  raiseStreak("longest_streak_without_conceding", [](const Club::Result& result) { return result.theirs == 0; });
}

/// What a player has done for this club, season by season, as far back as the club itself remembers.
void addMarks(const World& world, const Club& club, const Player& player, Json& records) {
  std::vector<Json> seasons{seasonOf(world, club, player.season)};
  const int first = firstSeason(world, club);
  for (const Json& past : {player.career, careerBefore(world, player)}) {
    for (const Json& season : past) {
      // A career covers other clubs, too, and may reach back to seasons before a managed club's
      // records begin.
      if (season["club"]["id"] == club.id() && season["season"] >= first) seasons.push_back(season);
    }
  }
  for (const auto& [name, figure, isOfOneSeason] : playersMarks) {
    qint64 sum = 0;
    for (const Json& season : seasons) {
      // One good day is no good season.
      const bool counts = figure != std::string("avg_rating") || Rules::areSeason(season["matches"]);
      const qint64 amount = counts ? std::llround(season[figure].get<double>()) : 0;
      sum += amount;
      if (isOfOneSeason) raise(records, name, markOf(player.id, amount, season["season"]));
    }
    if (!isOfOneSeason) raise(records, name, markOf(player.id, sum, 0));
  }
}

// Counts back from the start of the present season. In season 5, half a season before that start
// gives 5 - (1 + 0) = 4, and one and a half seasons before it give 5 - (1 + 1) = 3.
int seasonAt(const World& world, qint64 time) {
  const qint64 start = world.startOf(world.round() - world.roundOfSeason());
  const qint64 length = qint64(Rules::roundsInSeason) * world.roundLength();
  return world.seasonNumber() - (time < start ? 1 + int((start - time) / length) : 0);
}

void addTransfers(const World& world, const Club& club, Json& records) {
  for (const Transfer& transfer : world.transfers()) {
    if (transfer.to != club.id() && transfer.from != club.id()) continue;
    const char* name = transfer.to == club.id() ? "most_expensive_purchase" : "most_expensive_sale";
    raise(records, name, markOf(transfer.player, transfer.price, seasonAt(world, transfer.time)));
  }
}

// With sign -1 the smallest figure wins. The seasons come newest first, so the latest of equal
// ones is named. An empty list gives null.
Json seasonWithMost(const Json& seasons, const char* what, int sign = 1) {
  const auto best = std::ranges::max_element(seasons, {}, [&](const Json& one) { return sign * one[what].get<int>(); });
  return best == seasons.end() ? Json() : Json{{"amount", (*best)[what]}, {"season", (*best)["season"]}};
}

/// Few matches bring few points: neither the season under way counts, which is the first, nor one that was nearly over
/// when the club came.
Json seasonWithFewest(const Json& seasons, const char* what) {
  Json whole = Json::array();
  // Skipping the first entry needs a list that isn't empty; seasonsOf always adds the season under
  // way.
  std::copy_if(seasons.begin() + 1, seasons.end(), std::back_inserter(whole),
               [](const Json& season) { return Rules::areSeason(season["matches"]); });
  return seasonWithMost(whole, what, -1);
}

}  // namespace

Json seasonsOf(const World& world, const Club& club) {
  Json seasons = seasonsBefore(club);
  for (const Json& season : club.history) seasons.push_back(season);
  // Added last to a list that runs from old to new, it comes first once reversed, where
  // seasonWithFewest expects it.
  seasons.push_back(Season::review(world, club));
  std::ranges::reverse(seasons);
  return seasons;
}

Json marksOf(const World& world, const Club& club) {
  Json marks = club.marks;
  // A club that never bought or sold still has both entries then, with player 0 and the name "-".
  for (const char* name : {"most_expensive_purchase", "most_expensive_sale"}) raise(marks, name, markOf(0, 0, 0));
  addMatches(world, club, marks);
  addTransfers(world, club, marks);
  for (const Player& player : club.squad) addMarks(world, club, player, marks);
  for (auto& [name, mark] : marks.items()) {  // in an earlier world its holder may have had another name
    if (const qint64 player = mark.value("player_id", qint64(0))) mark["player_name"] = Names::player(player).last;
  }
  return marks;
}

void remember(const World& world, Club& club) {
  addMatches(world, club, club.marks);
  addTransfers(world, club, club.marks);
}

void remember(const World& world, Club& club, const Player& player) { addMarks(world, club, player, club.marks); }

Json recordsOf(const World& world, const Club& club) {
  const Json seasons = seasonsOf(world, club);
  Json records = marksOf(world, club);
  records.update({{"first_season", seasons.size() == 1},
                  {"fewest_goals_against_season", seasonWithFewest(seasons, "goals_against")},
                  {"fewest_goals_scored_season", seasonWithFewest(seasons, "goals")},
                  {"fewest_points_season", seasonWithFewest(seasons, "points")},
                  {"most_points_season", seasonWithMost(seasons, "points")},
                  {"most_goals_scored_season", seasonWithMost(seasons, "goals")},
                  {"most_goals_against_season", seasonWithMost(seasons, "goals_against")}});
  return records;
}

}  // namespace History
