#pragma once

#include "records/Club.h"

/// What a place in the table brings at the end of the season.
enum class LeagueZone { Up, SecondUp, Stay, Down };

/// The leagues send their first seven up, and from the thirteenth on down; below the lowest one there is nothing. The
/// super league and the premier division have two zones at the top.
LeagueZone leagueZone(Zarvo::Club::LeaguelLevelType league, int division, int place);
