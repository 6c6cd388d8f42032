/*
 * Turns the server's answer about a club's past into plain structs that the history page can show.
 * The read overload for the whole reply walks the top level and leaves the nested parts to the
 * overloads above it, one per struct. Numbers start at zero, so a new reply already holds values
 * that can be shown.
 */
#pragma once

#include "club/history/Sale.h"

/// What a club has done so far.
struct ClubHistoryReply {
  /// How often it came first, second and third in a competition.
  struct Places {
    int first = 0, second = 0, third = 0;
  };
  struct Performance {
    int matches = 0, won = 0, drawn = 0, lost = 0, goals = 0, goalsAgainst = 0, goalDifference = 0, points = 0;
  };
  struct Achievement {
    QString type;
    int complete = 0, total = 0;  // of all achievements
    int claimedLevel = 0;
  };
  struct Win {
    QString score, opponent;
    // Zero stands for an unknown time; the history page then leaves the date blank.
    qint64 time = 0;  // Unix time
  };

  std::vector<Sale> sales;  // the latest first
  Places league, cup, championsLeague;
  bool enteredLeague = true;
  QString founded, lastLogin, id;
  Performance performance;
  // Stays empty when the club has none to tell of, which the page shows as missing data rather
  // than as 0 / 0.
  std::optional<Achievement> achievement;  // the best one
  Win biggestWin;
};

// The keys here are places, while in the reader of the whole reply the same "1" to "3" are
// competitions.
inline void read(const Json& json, ClubHistoryReply::Places& places) {
  const Members member(json);
  member("1", places.first);
  member("2", places.second);
  member("3", places.third);
}

inline void read(const Json& json, ClubHistoryReply::Performance& sum) {
  const Members member(json);
  member("matches", sum.matches);
  member("won", sum.won);
  member("drawn", sum.drawn);
  member("lost", sum.lost);
  member("goals", sum.goals);
  member("goals_against", sum.goalsAgainst);
  // Taken from the reply as it stands, not worked out from goals and goalsAgainst.
  member("goals_diff", sum.goalDifference);
  member("points", sum.points);
}

inline void read(const Json& json, ClubHistoryReply::Achievement& achievement) {
  const Members member(json);
  member("type", achievement.type);
  member("complete", achievement.complete);
  member("total", achievement.total);
  member("claimed_level", achievement.claimedLevel);
}

inline void read(const Json& json, ClubHistoryReply::Win& win) {
  const Members member(json);
  member("score", win.score);
  member("opponent", win.opponent);
  member("time", win.time);
}

inline void read(const Json& json, ClubHistoryReply& reply) {
  const Members member(json);
  member("transfers", reply.sales);
  // Competitions are looked up only if the count is there and is an object; otherwise the three
  // Places keep their zeros. With {"2": {"1": 3}} the outer key picks the cup and the inner one
  // its first places, so cup.first becomes 3.
  if (Json count; member("trophies", "trophy_count", count) && count.is_object()) {
    const Members competition(count);
    competition("1", reply.league);
    competition("2", reply.cup);
    competition("3", reply.championsLeague);
  }
  member("club", "entered_league", reply.enteredLeague);
  member("club", "created_date", reply.founded);
  member("club", "last_login_date", reply.lastLogin);
  member("club", "id", reply.id);
  member("performance_history", reply.performance);
  member.filled("achievement", reply.achievement);
  member("records", "match", reply.biggestWin);
}
