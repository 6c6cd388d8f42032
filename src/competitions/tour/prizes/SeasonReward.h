#pragma once

#include "rewards/Reward.h"

/// What a place in a ranking brings when the season ends.
struct SeasonReward {
  QString ranking;  // "world_tour_global", and so on; none in a table of all places
  Reward::Kind kind = Reward::Kind::Credits;
  qint64 amount = 0;  // of a player, his rarity

  bool isMoney() const { return kind == Reward::Kind::Cash || kind == Reward::Kind::Credits; }
  QString rankingName() const;
  QString sprite() const;
  QString shownAmount() const;
};

/// What the place itself has brought; the ranking stands beside it.
void readPrize(const Json& prize, SeasonReward& reward);
void read(const Json& json, SeasonReward& reward);
