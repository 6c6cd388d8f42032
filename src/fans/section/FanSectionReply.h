#pragma once

#include "records/Club.h"

/// Two great clubs whose fans compete for a while. What counts is what their managers really do.
struct FanDuel {
  QString type;     // such as "cl_wins"
  qint64 ends = 0;  // seconds
  std::array<qint64, 2> score{};
  std::vector<std::pair<QString, QString>> replace;  // placeholders of the description
  std::array<Zarvo::Franchise, 2> rivals;
  int chestRarity = 0;  // counted from 0
  bool isClaimable = false;

  QString description() const;
  QString shownScore(int side) const;
  /// Of the bar between them.
  double homeShare() const;
};

/// "club/get-club-fan-ranks2"
struct FanSectionReply {
  std::optional<Zarvo::Franchise> franchise;
  qint64 managers = 0;
  std::vector<Zarvo::Club> best, newest;
  QString worldRank, countryRank;
  std::optional<FanDuel> duel;
};

void read(const Json& json, FanSectionReply& reply);
