#pragma once

#include "practice_server/world/Dice.h"
#include "practice_server/world/Records.h"

// What the clubs wear.

Json makeKit(Dice& dice, int number);
/// Sets the colours that represent the club elsewhere to those of its shirt.
void followShirt(Json& kit);
/// A club's "primary", "secondary" and "keeper". The goalkeeper's differs from the team's.
Json kitsOf(const Club& club);
/// What a club wears away from home: its other kit where one could mistake its players for the hosts.
Json awayKitOf(const Club& club, const Club& host);
