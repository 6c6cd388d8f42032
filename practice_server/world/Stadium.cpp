#include "practice_server/world/Stadium.h"

#include "practice_server/network/Router.h"

namespace Stadiums {
namespace {

struct Facility {
  const char* name;
  const char* boost;  // by one per cent with each level
  int needs = 0;      // level of the first five before it can be built
};
constexpr std::array facilities{Facility{"seats", "match_revenue"},
                                Facility{"food", "match_revenue"},
                                Facility{"toilets", "match_revenue"},
                                Facility{"parking", "match_revenue"},
                                Facility{"merchandise", "match_revenue"},
                                Facility{"vipbooth", "sponsor_revenue", 5},
                                Facility{"pitch", "home_advantage", 5},
                                Facility{"roof", "home_advantage", 10},
                                Facility{"floodlight", "sponsor_revenue", 10},
                                Facility{"medicalcenter", "injury_reduction", 10}};
constexpr int basicFacilities = 5;
constexpr std::array boosts{"match_revenue", "home_advantage", "sponsor_revenue", "injury_reduction"};

const Facility& find(const std::string& name) {
  const auto found = std::ranges::find(facilities, name, [](const Facility& one) { return std::string(one.name); });
  if (found == facilities.end()) throw Error{"no_such_facility"};
  return *found;
}

int levelOf(const Club& club, const Facility& facility) {
  return club.stadium.value("levels", Json::object()).value(facility.name, facility.needs == 0 ? 1 : 0);
}

bool isAllowed(const Club& club, const Facility& facility) {
  return std::all_of(facilities.begin(), facilities.begin() + basicFacilities,
                     [&](const Facility& basic) { return levelOf(club, basic) >= facility.needs; });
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

Json facilityCard(const Club& club, const Facility& facility, qint64 left) {
  const int level = levelOf(club, facility);
  const bool isBuilding = left > 0 && club.stadium["upgraded"] == facility.name;
  const bool mayUpgrade = left == 0 && level < Rules::highestFacility && isAllowed(club, facility);
  Json card{{"level", level},
            {"state", isBuilding                        ? "upgrading"
                      : level == Rules::highestFacility ? "fully_upgraded"
                      : isAllowed(club, facility)       ? "ready"
                                                        : "unavailable"},
            {"can_upgrade", mayUpgrade},
            {"min_level", std::max(1, facility.needs)},
            {"upgrade_cost", costOf(level)},
            {"curr_level", {{facility.boost, level}}},
            {"next_level", {{facility.boost, level + 1}, {std::string(facility.boost) + "_acc", level + 1}}}};
  if (isBuilding) {
    card["upgrade_finished"] = left;
    card["instant_upgrade_cost"] = 1 + left / 60;
  }
  if (isAllowed(club, facility)) return card;
  for (int i = 0; i < basicFacilities; ++i) {
    card["upgrade_requirements"]["facilities"][facilities[i].name] = {
        {"req_lvl", facility.needs}, {"req_min_lvl", 0}, {"passed", levelOf(club, facilities[i]) >= facility.needs}};
  }
  return card;
}

}  // namespace

int boost(const Club& club, const std::string& kind) {
  int sum = 0;
  for (const Facility& facility : facilities) {
    if (facility.boost == kind) sum += levelOf(club, facility);
  }
  return sum;
}

Json card(const World& world, Club& club) {
  const qint64 left = secondsLeft(world, club);
  Json card{{"level", std::clamp(1 + levelOf(club, facilities[0]) / 4, 1, 5)}};
  for (const char* kind : boosts) card["boosts"][kind] = boost(club, kind);
  card["boosts"]["prev_facility"] = club.stadium.value("last", "seats");
  if (club.stadium.contains("appearance")) card["appearance"] = club.stadium["appearance"];
  for (const Facility& facility : facilities) card["facilities"][facility.name] = facilityCard(club, facility, left);
  return card;
}

qint64 upgrade(const World& world, Club& club, const std::string& name) {
  const Facility& facility = find(name);
  const int level = levelOf(club, facility);
  if (secondsLeft(world, club) > 0 || level == Rules::highestFacility || !isAllowed(club, facility)) {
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
  club.stadium["levels"][name] = levelOf(club, find(name)) + 1;
  club.stadium["last"] = name;
  club.stadium.erase("upgraded");
}

}  // namespace Stadiums
