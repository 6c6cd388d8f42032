#pragma once

#include "practice_server/world/World.h"

/// Ten facilities, of which one at a time is made better. The club's "stadium" holds their levels, the one that is
/// being "upgraded", and "until" when.
namespace Stadiums {

/// In per cent: "match_revenue", "home_advantage", "sponsor_revenue" or "injury_reduction".
int boost(const World& world, const Club& club, const std::string& kind);
/// What the visitors of a home match pay.
qint64 gateMoney(const World& world, const Club& home);
Json card(const World& world, Club& club);
/// How many seasons it takes in a league until the first upgrade of a facility has earned its price. Those that bring
/// no money are left out.
std::map<std::string, double> seasonsToPay(int league);

/// Returns how many seconds it takes.
qint64 upgrade(const World& world, Club& club, const std::string& facility);
qint64 skipCost(const World& world, Club& club, const std::string& facility);
void finish(Club& club);

}  // namespace Stadiums
