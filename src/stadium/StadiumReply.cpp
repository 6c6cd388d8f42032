/*
 * Turns the JSON about a stadium into typed data and answers questions about it. Reading starts at
 * the stadium and goes down through the facilities to their requirements and boosts. Afterwards
 * the lines of requirements, the state of a facility and the upgrade under way are worked out from
 * the stored fields. Questions about a facility's level go through of(), which also has an answer
 * when no facilities came.
 */
#include "stadium/StadiumReply.h"

#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"

namespace {

struct BoostNames {
  const char* key;
  const char* term;
};
// The order must be that of Boost, since termOf() uses its values as indexes.
constexpr std::array<BoostNames, boostKinds> boostNames{{{"match_revenue", "Clubs/Finances/Match revenue"},
                                                         {"home_advantage", "Clubs/Stadiums/home_advantage"},
                                                         {"injury_reduction", "Clubs/Stadium/Injury reduction"},
                                                         {"sponsor_revenue", "Clubs/Stadium/Sponsor boost"}}};

QString sentence(const char* term, const char* placeholder, const QString& value) {
  return text(term).replace(placeholder, value);
}

}  // namespace

// The ending is added to each key: with "_acc" the boost match_revenue is read from
// match_revenue_acc.
Boosts boostsFrom(const Json& json, const std::string& ending) {
  const Members member(json);
  Boosts boosts;
  for (std::size_t i = 0; i < boostKinds; ++i) member((boostNames[i].key + ending).c_str(), boosts[i]);
  return boosts;
}

QString termOf(Boost boost) { return boostNames[std::size_t(boost)].term; }

// --- What is needed ---

static void read(const Json& json, RequiredFacility& required) {
  const Members member(json);
  member("passed", required.passed);
  member("req_lvl", required.req_lvl);
  member("req_min_lvl", required.req_min_lvl);
}

static void read(const Json& json, RequiredPoints& required) {
  const Members member(json);
  member("passed", required.passed);
  member("req_wp_points", required.req_wp_points);
}

static void read(const Json& json, RequiredStaff& required) {
  const Members member(json);
  member("passed", required.passed);
  member("req_staff", required.req_staff);
}

static void read(const Json& json, RequiredLeague& required) {
  const Members member(json);
  member("passed", required.passed);
  member("req_division", required.req_division);
}

void read(const Json& json, Requirements& requirements) {
  const Members member(json);
  member("passed", requirements.passed);
  member.filled("wt_points", requirements.wt_points);
  member.filled("facilities", requirements.facilities);
  member.filled("staff", requirements.staff);
  member.filled("league_division", requirements.league_division);
}

// Gives a line only for what the reply asks for, and keeps each one's passed flag, met or not.
std::vector<Requirements::Line> Requirements::lines() const {
  std::vector<Line> lines;
  if (wt_points.req_wp_points) {
    lines.push_back({wt_points.passed, translations().counted("Clubs/Stadium/Requires TW points", "[points]",
                                                              wt_points.req_wp_points->toLongLong())});
  }
  for (const auto& [name, other] : facilities) {
    // Names the difference of the two levels: 7 and 2 give level 5.
    const QString level = QString::number(other.req_lvl - other.req_min_lvl);
    lines.push_back({other.passed, sentence("Clubs/Stadium/Requires facility level", "[facility]",
                                            nameOf(ConvertStringToUpgradeType(name)))
                                       .replace("[level]", level)});
  }
  // Here passed itself is optional and decides whether there is a line; without req_staff the line
  // has an empty title.
  if (staff.passed) {
    const QString title = staff.req_staff ? LocalizeHelper::StaffTitle(*staff.req_staff) : QString();
    lines.push_back({*staff.passed, sentence("Clubs/Stadium/Requires staff", "[staff]", title)});
  }
  if (league_division) {
    lines.push_back({league_division->passed, sentence("Clubs/Stadium/Requires league level", "[leaguelevel]",
                                                       QString::number(league_division->req_division))});
  }
  return lines;
}

// --- The facilities ---

void read(const Json& json, Facility& facility) {
  const Members member(json);
  member("level", facility.level);
  member("state", facility.state);
  member("can_upgrade", facility.can_upgrade);
  member("upgrade_cost", facility.upgrade_cost);
  member("instant_upgrade_cost", facility.instant_upgrade_cost);
  member("upgrade_finished", facility.upgrade_finished);
  member("upgrade_requirements", facility.upgrade_requirements);
  if (Json boosts; member.filled("curr_level", boosts)) facility.curr_level = boostsFrom(boosts);
  if (Json boosts; member.filled("next_level", boosts)) facility.next_level = boostsFrom(boosts, "_acc");
}

SlideOverStates Facility::GetFacilityState() const {
  using enum SlideOverStates;
  if (state == "ready") {
    // With requirements, their passed flag decides. Without them only level 0 is ready, so a
    // facility at level 3 is locked.
    const bool isReady = upgrade_requirements ? upgrade_requirements->passed : level == 0;
    return isReady ? READY : LOCKED;
  }
  if (state == "unavailable") return LOCKED;
  if (state == "upgrading") return UPGRADING;
  // A state that is not named in this method counts as READY.
  return state == "fully_upgraded" ? FULLY_UPGRADED : READY;
}

void read(const Json& json, StadiumAppearance& appearance) {
  const Members member(json);
  member("grade", appearance.grade);
  member("environment", appearance.environment);
  for (const auto& [key, colour] : {std::pair("color1", &appearance.color1), {"color2", &appearance.color2}}) {
    QString name;
    // An invalid colour name leaves the colour as it was.
    if (member("colors", key, name) && QColor::isValidColor(name)) colour->setNamedColor(name);
  }
}

void read(const Json& json, StadiumReply& reply) {
  const Json& stadium = json.at("stadium");
  const Members member(stadium);
  if (Json boosts; member.filled("boosts", boosts)) reply.boosts = boostsFrom(boosts);
  member("boosts", "prev_facility", reply.prev_facility);
  member.filled("appearance", reply.appearance);
  if (Json facilities; member.filled("facilities", facilities)) {
    // Creating the array is what tells of() that there are facilities to look up; each one is then
    // read by its name into the place of its UpgradeType.
    auto& all = reply.facilities.emplace();
    const Members one(facilities);
    for (int i = 0; i < upgradeTypes; ++i) {
      one(qPrintable(ConvertUpgradeTypeToString(UpgradeType(i))), all[std::size_t(i)]);
    }
  }
}

// The static unknown facility lives as long as the program, while a reference to a real one lasts
// only as long as the reply's array. Level -2 is below both thresholds in isDue().
const Facility& StadiumReply::of(UpgradeType facility) const {
  static const Facility unknown{.level = -2};
  return facilities ? (*facilities)[std::size_t(facility)] : unknown;
}

// Facilities come in three steps. For ROOF, the five basic ones need level 10 and both VIP and
// PITCH level 5: with SEATS at 9 it is not due. Without facilities VIP is not due either, while
// SEATS, in the default case, is.
bool StadiumReply::isDue(UpgradeType facility) const {
  using enum UpgradeType;
  const auto haveAll = [this](std::initializer_list<UpgradeType> ones, int level) {
    return std::ranges::all_of(ones, [&](UpgradeType one) { return of(one).level >= level; });
  };
  switch (facility) {
    case VIP:
    case PITCH:
      return haveAll({SEATS, FOOD, TOILETS, PARKING, MERCHANDISE}, 5);
    case ROOF:
    case FLOODLIGHTS:
    case MEDICAL:
      return haveAll({SEATS, FOOD, TOILETS, PARKING, MERCHANDISE}, 10) && haveAll({VIP, PITCH}, 5);
    default:
      return true;
  }
}

// Returns the first in the order of UpgradeType; the loop does not start without facilities.
std::optional<UpgradeType> StadiumReply::upgrading() const {
  for (int i = 0; facilities && i < upgradeTypes; ++i) {
    if (of(UpgradeType(i)).upgrade_finished > 0) return UpgradeType(i);
  }
  return {};
}
