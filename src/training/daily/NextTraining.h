#pragma once

#include "core/util/Json.h"

/// When the whole team can train again.
struct NextTraining {
  qint64 seconds = 0;
  int skipCost = 0;  // credits for the full bonus without the dribbling game
};

inline void read(const Json& json, NextTraining& next) {
  const Members member(json);
  member("seconds", next.seconds);
  member("skip_cost", next.skipCost);
}
