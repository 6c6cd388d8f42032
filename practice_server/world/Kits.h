#pragma once

#include "practice_server/world/Dice.h"
#include "practice_server/world/Records.h"

// What the clubs wear.

Json makeKit(Dice& dice, int number);
/// Sets the colours that represent the club elsewhere to those of its shirt.
void followShirt(Json& kit);
/// A club's "primary", "secondary" and "keeper". The goalkeeper's differs from the team's.
Json kitsOf(const Club& club);
/// Whether one could mistake the players of two teams.
bool lookAlike(const Json& kit, const Json& other);
/// What two clubs wear when they meet: the guests another kit where they would look like their hosts.
struct MatchKits {
  Json host, guest;
};
MatchKits kitsIn(const Club& host, const Club& guest);
/// What a club's goalkeeper wears in a match between these two kits: another one where he would look like
/// anybody else on the pitch.
Json keeperKitIn(const Club& club, const Json& team, const Json& other);
