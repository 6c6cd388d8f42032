#pragma once

#include "competitions/league/ShownLeague.h"
#include "ui/navigation/Slide.h"

/// What the staff says when the user comes to see a league: each thing once. The menu's badge follows from the same
/// notes.
namespace LeagueVisits {

void begin(const ShownLeague& league);
/// The answer is there. Words about a table wait until there is one.
void speak(const Slide& slide, const ShownLeague& league, bool hasTable, int seasonDay);

}  // namespace LeagueVisits
