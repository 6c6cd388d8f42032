#pragma once

#include "core/util/Json.h"

namespace Zarvo {

/// A club's record book. What has no record yet stays empty.
struct Record {
  struct PlayerMark {
    qint64 player_id = 0;
    QString player_name;
    QString player_country;
    qint64 amount = 0;  // of cash for a transfer
    qint64 season = 0;  // 0 where it took a whole career
  };
  struct MatchMark {
    QString result;
    qint64 time = 0;  // Unix time
    QString opponent;
  };
  struct Streak {
    qint64 amount = 0;             // matches
    qint64 time = 0, time_to = 0;  // Unix times of its first and last match
  };
  struct SeasonMark {
    qint64 amount = 0;
    qint64 season = 0;
  };

  bool first_season = false;
  std::optional<PlayerMark> mostExpensivePurchase, mostExpensiveSale;
  std::optional<PlayerMark> seasonGoals, seasonAssists, seasonRating;
  std::optional<PlayerMark> mostGoals, mostAssists, mostMatches;
  std::optional<MatchMark> biggestDefeat, biggestVictory, mostGoalsInMatch;
  std::optional<Streak> matchesWonInARow, matchesLostInARow, matchesWithoutScoring, matchesWithoutConceding;
  std::optional<SeasonMark> fewestGoalsAgainstSeason, fewestGoalsSeason, fewestPointsSeason;
  std::optional<SeasonMark> mostPointsSeason, mostGoalsSeason, mostGoalsAgainstSeason;

  /// A book that cannot be read to its end keeps what came before.
  static Record RecordFromToken(const Json& json);
};

}  // namespace Zarvo
