#pragma once

#include "competitions/league/ShownLeague.h"
#include "ui/navigation/Slide.h"

/// What the staff says when the user comes to see a league: each thing once. The menu's badge follows from the same
/// notes.
namespace LeagueVisits {

void begin(const ShownLeague& league);
/// To be called when the table has been loaded: some messages refer to it.
void speak(const Slide& slide, const ShownLeague& league, bool hasTable, int seasonDay);

}  // namespace LeagueVisits
