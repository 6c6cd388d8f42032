#pragma once

#include "core/util/Json.h"

/// What a place in a ranking brings when the season ends.
struct SeasonReward {
  QString ranking;  // "world_tour_global", and so on; none in a table of all places
  QString kind = "credits";
  qint64 amount = 0;  // of a player, his rarity

  bool isMoney() const { return kind == "cash" || kind == "credits"; }
  QString rankingName() const;
  QString sprite() const;
  QString shownAmount() const;
};

/// What the place itself has brought; the ranking stands beside it.
void readPrize(const Json& prize, SeasonReward& reward);
void read(const Json& json, SeasonReward& reward);
