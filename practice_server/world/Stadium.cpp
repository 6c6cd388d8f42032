#include "practice_server/world/Stadium.h"

#include "practice_server/network/Router.h"

namespace Stadiums {
namespace {

struct Facility {
  const char* name;
  const char* boost;  // by one per cent with each level
  int needs = 0;      // level of the first five before it can be built
  int highest = 25;
  const char* second = nullptr;  // another boost
};
constexpr std::array facilities{Facility{"seats", "match_revenue"},
                                Facility{"food", "match_revenue"},
                                Facility{"toilets", "match_revenue"},
                                Facility{"parking", "match_revenue"},
                                Facility{"merchandise", "match_revenue"},
                                Facility{"vipbooth", "sponsor_revenue", 5},
                                Facility{"pitch", "home_advantage", 5, 15, "injury_reduction"},
                                Facility{"roof", "home_advantage", 10, 15},
                                Facility{"floodlight", "home_advantage", 10},
                                Facility{"medicalcenter", "injury_reduction", 10}};
constexpr int basicFacilities = 5;
constexpr std::array boosts{"match_revenue", "home_advantage", "sponsor_revenue", "injury_reduction"};

const Facility& find(const std::string& name) {
  const auto found = std::ranges::find(facilities, name, [](const Facility& one) { return std::string(one.name); });
  if (found == facilities.end()) throw Error{"no_such_facility"};
  return *found;
}

/// Whether the builders are done with it, even if the new level is not written down yet.
bool isFinished(const World& world, const Club& club, const Facility& facility) {
  return club.stadium.value("upgraded", "") == facility.name && club.stadium["until"].get<qint64>() <= world.now();
}

int levelOf(const World& world, const Club& club, const Facility& facility) {
  const int first = facility.needs == 0 ? 1 : 0;
  const int built = club.stadium.value("levels", Json::object()).value(facility.name, first);
  return built + isFinished(world, club, facility);
}

/// Those of the first five that are still too low. None may run away from the others by more than so many levels.
Json requirementsOf(const World& world, const Club& club, const Facility& facility) {
  constexpr int lead = 4;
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

qint64 costOf(int level) { return 60'000ll * (level + 1) * (level + 1); }
qint64 secondsFor(int level) { return 120ll * (level + 1); }

qint64 secondsLeft(const World& world, Club& club) {
  if (!club.stadium.contains("upgraded")) return 0;
  const qint64 left = club.stadium["until"].get<qint64>() - world.now();
  if (left > 0) return left;
  finish(club);
  return 0;
}

/// One page wants to know what a level adds, the other what there is then in all ("_acc").
Json boostsOf(const Facility& facility, int level) {
  Json boosts;
  for (const char* boost : {facility.boost, facility.second}) {
    if (boost) boosts[boost] = 1, boosts[std::string(boost) + "_acc"] = level;
  }
  return boosts;
}

Json facilityCard(const World& world, const Club& club, const Facility& facility, qint64 left) {
  const int level = levelOf(world, club, facility);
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
    if (boost && level > 0) card["curr_level"][boost] = level;
  }
  if (isBuilding) {
    card["upgrade_finished"] = left;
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
    if (facility.boost == kind || (facility.second && facility.second == kind)) sum += levelOf(world, club, facility);
  }
  return sum;
}

Json card(const World& world, Club& club) {
  const qint64 left = secondsLeft(world, club);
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
  const bool isBusy = secondsLeft(world, club) > 0;
  const int level = levelOf(world, club, facility);
  if (isBusy || level == facility.highest || !requirementsOf(world, club, facility)["passed"].get<bool>()) {
    throw Error{"cannot_upgrade"};
  }
  if (club.cash < costOf(level)) throw Error{"not_enough_cash"};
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
  const std::string name = club.stadium["upgraded"];
  const int first = find(name).needs == 0 ? 1 : 0;
  Json& levels = club.stadium["levels"];
  if (levels.is_null()) levels = Json::object();
  levels[name] = levels.value(name, first) + 1;
  club.stadium["last"] = name;
  club.stadium.erase("upgraded");
}

}  // namespace Stadiums
