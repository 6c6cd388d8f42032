#pragma once

#include "core/util/Numbers.h"

/// A player's average mark; "-" for one who hasn't played.
inline QString ratingText(double average, bool hasPlayed) {
  return hasPlayed ? UtilityFunctions::FormatNumber(average, 1) : "-";
}
