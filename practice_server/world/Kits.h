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
/// What two clubs wear when they meet: the guests another kit where they would look like their hosts. Of a kit that no
/// manager has chosen, shorts and socks differ from the others', too, if the club has a colour for it.
struct MatchKits {
  Json host, guest;
};
MatchKits kitsIn(const Club& host, const Club& guest);
/// What their goalkeepers wear then: another kit than usual where one would look like anybody else on the pitch.
MatchKits keeperKitsIn(const Club& host, const Club& guest, const MatchKits& teams);
