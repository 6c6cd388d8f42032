#pragma once

#include "core/util/Json.h"

/// Whether a club has a league: a new one earns its place first, and then waits for the season to begin.
enum class LeagueStatus { NOT_ENTERED, PENDING, ENTERED };

inline void read(const Json& json, LeagueStatus& status) {
  QString word;
  read(json, word);
  status = word == "not_entered" ? LeagueStatus::NOT_ENTERED
           : word == "pending"   ? LeagueStatus::PENDING
                                 : LeagueStatus::ENTERED;
}
