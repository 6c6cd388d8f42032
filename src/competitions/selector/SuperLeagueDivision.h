#pragma once

#include "core/util/Json.h"

/// A division of the Super League, or the premier division above them.
struct SuperLeagueDivision {
  int division = 0;
  QString leagueType = "";  // "sl" or "pd"
  int groups = 1;
};

inline void read(const Json& json, SuperLeagueDivision& entry) {
  const Members member(json);
  member("division", entry.division);
  member("league_type", entry.leagueType);
  member("groups", entry.groups);
}
