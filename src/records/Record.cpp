#include "records/Record.h"

#include "records/ReadAsFarAsPossible.h"
#include "records/readName.h"

namespace Zarvo {

static void read(const Json& json, Record::PlayerMark& mark) {
  const Members member(json);
  member("player_id", mark.player_id);
  member("amount", mark.amount);
  readName(member, "player_name", mark.player_name);
  member("player_country", mark.player_country);
  member("season", mark.season);
}

static void read(const Json& json, Record::MatchMark& mark) {
  const Members member(json);
  member("result", mark.result);
  member("time", mark.time);
  member("opponent", mark.opponent);
}

static void read(const Json& json, Record::Streak& streak) {
  const Members member(json);
  member("amount", streak.amount);
  member("time_from", streak.time);
  member("time_to", streak.time_to);
}

static void read(const Json& json, Record::SeasonMark& mark) {
  const Members member(json);
  member("amount", mark.amount);
  member("season", mark.season);
}

static void fill(const Json& json, Record& record) {
  const Members member(json);
  member("first_season", record.first_season);
  member("most_goals_in_a_season", record.seasonGoals);
  member("most_assists_in_a_season", record.seasonAssists);
  member("highest_rating_in_a_season", record.seasonRating);
  member("most_matches_played", record.mostMatches);
  member("most_goals", record.mostGoals);
  member("most_assists", record.mostAssists);
  member("most_expensive_purchase", record.mostExpensivePurchase);
  member("most_expensive_sale", record.mostExpensiveSale);
  member("greatest_loss", record.biggestDefeat);
  member("biggest_win", record.biggestVictory);
  member("most_goals_in_a_match", record.mostGoalsInMatch);
  member("most_matches_won_in_a_row", record.matchesWonInARow);
  member("most_matches_lost_in_a_row", record.matchesLostInARow);
  member("longest_streak_without_conceding", record.matchesWithoutConceding);
  member("longest_streak_without_scoring", record.matchesWithoutScoring);
  member("fewest_points_season", record.fewestPointsSeason);
  member("fewest_goals_scored_season", record.fewestGoalsSeason);
  member("fewest_goals_against_season", record.fewestGoalsAgainstSeason);
  member("most_points_season", record.mostPointsSeason);
  member("most_goals_scored_season", record.mostGoalsSeason);
  member("most_goals_against_season", record.mostGoalsAgainstSeason);
}

Record Record::RecordFromToken(const Json& json) {
  Record record;
  readAsFarAsPossible("Construct record error", [&] { fill(json, record); });
  return record;
}

}  // namespace Zarvo
