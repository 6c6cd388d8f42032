#pragma once

#include "competitions/tour/prizes/SeasonReward.h"
#include "records/Club.h"

/// Somebody to challenge, and by how much each outcome changes the rating.
struct LadderRival {
  Zarvo::Club club;
  std::optional<double> win, draw, loss;
  qint64 match = 0;  // the one that is already arranged
  bool isLive = true;
};

/// "tournament/get-ladder-main"
struct LadderReply {
  static constexpr auto call = "tournament/get-ladder-main";

  static constexpr std::size_t mostRivals = 3;

  bool isUpdating = false;  // one season ends, and the next one has yet to begin
  int rating = 0;
  std::vector<LadderRival> opponents;
  std::optional<LadderRival> live;
  std::vector<SeasonReward> rewards;  // of the last season
  QString dailyLimit;                 // when it is reached
  std::optional<qint64> endsIn;       // seconds
  int globalRank = 0, countryRank = 0, franchiseRank = 0, divisionRank = 0;

  /// A single running match leaves no time for another one.
  std::vector<LadderRival> shownRivals() const;
  /// As it is shown; 0 for a club without one.
  static QString rankText(int rank) { return rank == 0 ? QStringLiteral("-") : "#" + QString::number(rank); }
};

void read(const Json& json, LadderReply& reply);
