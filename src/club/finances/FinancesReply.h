#pragma once

#include <numeric>

#include "core/util/Json.h"

/// What came in and what went out in a day or a season, by where it came from or went to.
struct FinancePeriod {
  std::map<QString, qint64> income;
  std::map<QString, qint64> expenses;

  static qint64 sum(const std::map<QString, qint64>& figures) {
    return std::accumulate(figures.begin(), figures.end(), qint64(0),
                           [](qint64 all, const auto& figure) { return all + figure.second; });
  }
  qint64 total() const { return sum(income) - sum(expenses); }
};

/// The club's books.
struct FinancesReply {
  static constexpr auto call = "club/get-finances";

  FinancePeriod today, yesterday, season, lastSeason;
};

// A figure that is missing would make the sums wrong, so it is an error. A club that was founded today has no figures
// at all for what was before.

inline void read(const Json& json, FinancePeriod& period) {
  for (const char* source : {"stadium", "sponsor", "tv_money", "prize_money", "cash_injections"}) {
    read(json.at(source), period.income[source]);
  }
  for (const char* use : {"maintenance", "wages"}) read(json.at(use), period.expenses[use]);
  const Members transfers(json.at("transfer"));
  transfers("out", period.income["players_sold"]);
  transfers("in", period.expenses["players_bought"]);
}

inline void read(const Json& json, FinancesReply& reply) {
  const Members finances(json.at("finances"));
  finances("today", reply.today);
  finances("yesterday", reply.yesterday);
  finances("season", reply.season);
  finances("last_season", reply.lastSeason);
}
