/*
 * Runs the building work at a club's stadium and works out what its facilities bring. The state
 * lies in club.stadium: upgrade writes "upgraded" and "until", and finish turns them into a higher
 * entry in "levels". No timer does this: secondsLeft calls finish when card, upgrade or skipCost
 * next looks at a club whose time is up. Until then levelOf already counts the new level, so that
 * functions with a const club get the same answer before and after.
 */
#include "practice_server/world/Stadium.h"

#include "practice_server/network/Router.h"

namespace Stadiums {
namespace {

// "needs" also tells the two kinds apart: 0 marks the first five, which stand at level 1 from the
// start, while the others begin at 0. A second boost grows by the same step as the first.
struct Facility {
  const char* name;
  const char* boost;
  int step;       // per cent that each level adds to it
  int needs = 0;  // level of the first five before it can be built
  int highest = 25;
  const char* second = nullptr;  // another boost
};
// The order matters: requirementsOf takes the first five as the basic ones, and card reads the
// level of the whole stadium from the seats at index 0.
constexpr std::array facilities{Facility{"seats", "match_revenue", 5},
                                Facility{"food", "match_revenue", 5},
                                Facility{"toilets", "match_revenue", 5},
                                Facility{"parking", "match_revenue", 5},
                                Facility{"merchandise", "match_revenue", 5},
                                Facility{"vipbooth", "sponsor_revenue", 3, 5},
                                Facility{"pitch", "home_advantage", 1, 5, 15, "injury_reduction"},
                                Facility{"roof", "home_advantage", 1, 10, 15},
                                Facility{"floodlight", "home_advantage", 1, 10},
                                Facility{"medicalcenter", "injury_reduction", 1, 10}};
constexpr int basicFacilities = 5;
constexpr std::array boosts{"match_revenue", "home_advantage", "sponsor_revenue", "injury_reduction"};

const Facility& find(const std::string& name) {
  const auto found = std::ranges::find(facilities, name, [](const Facility& one) { return std::string(one.name); });
  if (found == facilities.end()) throw Error{"invalid_request"};
  return *found;
}

/// Whether the builders are done with it, even if the new level is not written down yet.
bool isFinished(const World& world, const Club& club, const Facility& facility) {
  // "until" stays behind after finish, so it means something only while "upgraded" names a
  // facility. That is why the name is checked first.
  return club.stadium.value("upgraded", "") == facility.name && club.stadium["until"].get<qint64>() <= world.now();
}

int firstLevelOf(const Facility& facility) { return facility.needs == 0 ? 1 : 0; }

int levelOf(const World& world, const Club& club, const Facility& facility) {
  const int built = club.stadium.value("levels", Json::object()).value(facility.name, firstLevelOf(facility));
  // Adds one for work that is done but not written down: a stored 3 counts as 4. finish then
  // stores 4 and erases "upgraded", and the result stays 4.
  return built + isFinished(world, club, facility);
}

/// Those of the first five that are still too low. None may run away from the others by more than so many levels.
Json requirementsOf(const World& world, const Club& club, const Facility& facility) {
  constexpr int lead = 4;
  // A basic facility at level 6 asks for level 2 from the other four. Up to level 4 the result is
  // below 1, and nothing is asked.
  const int needs = facility.needs > 0 ? facility.needs : levelOf(world, club, facility) - lead;
  Json requirements{{"passed", true}};
  if (needs < 1) return requirements;
  for (int i = 0; i < basicFacilities; ++i) {
    if (facilities[i].name == facility.name) continue;
    const bool isMet = levelOf(world, club, facilities[i]) >= needs;
    requirements["facilities"][facilities[i].name] = {{"req_lvl", needs}, {"req_min_lvl", 0}, {"passed", isMet}};
    if (!isMet) requirements["passed"] = false;
  }
  return requirements;
}

// Takes the level before the upgrade: from 1 to 2 costs 5,000 * 2 * 2 = 20,000 and lasts 240
// seconds.
qint64 costOf(int level) { return 5'000ll * (level + 1) * (level + 1); }
qint64 secondsFor(int level) { return 120ll * (level + 1); }

qint64 secondsLeft(const World& world, Club& club) {
  if (!club.stadium.contains("upgraded")) return 0;
  // At exactly 0 the work counts as done, just as in isFinished; the two have to agree, or a level
  // would be counted wrongly for a moment.
  const qint64 left = club.stadium["until"].get<qint64>() - world.now();
  if (left > 0) return left;
  finish(club);
  return 0;
}

/// One page wants to know what a level adds, the other what there is then in all ("_acc").
Json boostsOf(const Facility& facility, int level) {
  Json boosts;
  for (const char* boost : {facility.boost, facility.second}) {
    if (boost) boosts[boost] = facility.step, boosts[std::string(boost) + "_acc"] = level * facility.step;
  }
  return boosts;
}

Json facilityCard(const World& world, const Club& club, const Facility& facility, qint64 left) {
  const int level = levelOf(world, club, facility);
  // "left" comes from secondsLeft. Above 0 it means that "upgraded" is there to be read.
  const bool isBuilding = left > 0 && club.stadium["upgraded"] == facility.name;
  const bool isComplete = level == facility.highest;
  const Json requirements = requirementsOf(world, club, facility);
  const bool isAllowed = requirements["passed"];
  Json card{{"level", level},
            {"state", isBuilding   ? "upgrading"
                      : isComplete ? "fully_upgraded"
                      : isAllowed  ? "ready"
                                   : "unavailable"},
            {"can_upgrade", left == 0 && !isComplete && isAllowed},
            {"min_level", std::max(1, facility.needs)}};
  for (const char* boost : {facility.boost, facility.second}) {
    if (boost && level > 0) card["curr_level"][boost] = level * facility.step;
  }
  if (isBuilding) {
    card["upgrade_finished"] = left;
    // Has to stay the same as in skipCost, which gives the price when he pays: 150 seconds cost 1
    // + 2 = 3.
    card["instant_upgrade_cost"] = 1 + left / 60;
  } else if (isComplete || (level == 0 && !isAllowed)) {
    card["upgrade_finished"] = 0;
  } else {
    card["upgrade_cost"] = costOf(level);
  }
  if (isComplete) return card;
  card["next_level"] = boostsOf(facility, level + 1);
  card["upgrade_requirements"] = requirements;
  return card;
}

}  // namespace

int boost(const World& world, const Club& club, const std::string& kind) {
  int sum = 0;
  for (const Facility& facility : facilities) {
    const bool isMeant = facility.boost == kind || (facility.second && facility.second == kind);
    if (isMeant) sum += levelOf(world, club, facility) * facility.step;
  }
  return sum;
}

qint64 gateMoney(const World& world, const Club& home) {
  return Rules::boosted(
      home.card["fans"].get<qint64>() * Rules::ticketsPerFan,
      {boost(world, home, "match_revenue"), home.boost(StadiumManager), home.boost(Rules::HomeIncome)});
}

std::map<std::string, double> seasonsToPay(int league) {
  // A club receives each of the others once in a season.
  constexpr int homeMatches = Rules::clubsInLeague - 1;
  const std::map<std::string, qint64> income{
      {"match_revenue", homeMatches * Rules::ticketsPerFan * Rules::usualFans(league)},
      {"sponsor_revenue", Rules::roundsInSeason * Rules::sponsorMoney(league)}};
  std::map<std::string, double> seasons;
  for (const Facility& facility : facilities) {
    const auto raised = income.find(facility.boost);
    if (raised == income.end()) continue;
    // The price of the first upgrade, divided by what its step adds in a season. With an income of
    // 1,000,000, seats cost 20,000 and bring 5 per cent, or 50,000: 0.4 seasons.
    seasons[facility.name] = 100.0 * costOf(firstLevelOf(facility)) / double(raised->second * facility.step);
  }
  return seasons;
}

Json card(const World& world, Club& club) {
  // Comes first because it may finish an upgrade, which changes "last" and the levels shown below.
  const qint64 left = secondsLeft(world, club);
  // A new step with every five levels of the seats: 4 gives 1, 5 gives 2, and 25 would give 6 but
  // is held at 5.
  Json card{{"level", std::clamp(1 + levelOf(world, club, facilities[0]) / 5, 1, 5)}};
  for (const char* kind : boosts) card["boosts"][kind] = boost(world, club, kind);
  card["boosts"]["prev_facility"] = club.stadium.value("last", "seats");
  if (club.stadium.contains("appearance")) card["appearance"] = club.stadium["appearance"];
  for (const Facility& facility : facilities) {
    card["facilities"][facility.name] = facilityCard(world, club, facility, left);
  }
  return card;
}

qint64 upgrade(const World& world, Club& club, const std::string& name) {
  const Facility& facility = find(name);
  const int level = levelOf(world, club, facility);
  // This call also writes down an upgrade whose time is up. Without it, the new "upgraded" below
  // would replace the old one and that level would be lost.
  if (secondsLeft(world, club) > 0) throw Error{"builders_busy"};
  if (level == facility.highest || !requirementsOf(world, club, facility)["passed"].get<bool>()) {
    throw Error{"cannot_upgrade"};
  }
  if (club.cash < costOf(level)) throw Error{"not_enough_cash"};
  // All checks are done by now, so a refused upgrade costs nothing.
  pay(club, Maintenance, -costOf(level));
  club.stadium["upgraded"] = name;
  club.stadium["until"] = world.now() + secondsFor(level);
  return secondsFor(level);
}

qint64 skipCost(const World& world, Club& club, const std::string& facility) {
  const qint64 left = secondsLeft(world, club);
  if (left == 0 || club.stadium["upgraded"] != facility) throw Error{"nothing_to_skip"};
  return 1 + left / 60;
}

void finish(Club& club) {
  // Needs an "upgraded" entry but doesn't look at the time, so it can also end work early.
  const std::string name = club.stadium["upgraded"];
  const int first = firstLevelOf(find(name));
  Json& levels = club.stadium["levels"];
  // A stadium without any upgrade so far has no "levels"; the access above makes a null, on which
  // value() would throw.
  if (levels.is_null()) levels = Json::object();
  levels[name] = levels.value(name, first) + 1;
  club.stadium["last"] = name;
  club.stadium.erase("upgraded");
}

}  // namespace Stadiums
