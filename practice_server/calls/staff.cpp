// The eight members of the staff, and the boosters with which a manager makes them better.

#include "practice_server/calls/Forms.h"

namespace {

// Runs the staff through the levels in club.staff, one for each role: 0 is a free job, 1 somebody
// just hired, and boosters raise it up to the last index of Rules::staffEffect. Hiring needs a
// free job and a round that has reached club.nextStaff, which each hire moves on. A reset takes
// the levels back to 1 without sending anybody away.
constexpr int highestLevel = int(Rules::staffEffect.size()) - 1;

/// Two at a time apply for the jobs that are left.
std::vector<int> applicants(const Club& club) {
  constexpr std::size_t atOnce = 2;
  std::vector<int> roles;
  // Goes by the order of the roles and stops at two. If the second, fourth and fifth jobs are
  // free, the second and fourth are offered, and the fifth only once one of them is filled.
  for (int role = President; role <= Secretary && roles.size() < atOnce; ++role) {
    if (club.staff[std::size_t(role)] == 0) roles.push_back(role);
  }
  return roles;
}

Json getPersonnel(World& world, User& user, const Request&) {
  const Club& club = world.clubOf(user);
  Json data = ownClubCard(world, user);
  for (int role = President; role <= Secretary; ++role) {
    const int level = club.staff[std::size_t(role)];
    data["personnel"].push_back({{"personnel_type", role}, {"boost", level}, {"levels_diff", Rules::staffEffect}});
  }
  data["reset_cost"] = Rules::staffResetCost;
  data["unlock"] = {{"unlocked_personnel", hiredStaff(club)}};
  // With all jobs filled there is nothing to wait for, so both fields about the next applicant are
  // left out.
  if (applicants(club).empty()) return data;
  const qint64 wait = world.startOf(club.nextStaff) - world.now();
  data["unlock"]["to_next_personnel"] = std::max<qint64>(0, wait);
  // While the wait lasts nobody is named, though it is already settled who will come.
  data["unlock"]["available"] = wait > 0 ? Json::array() : Json(applicants(club));
  return data;
}

Json addBooster(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const int role = request["personnel_type"].toInt();
  if (role < President || role > Secretary) throw Error{"cannot_boost"};
  int& level = club.staff[std::size_t(role)];
  // A free job has to be filled by hire first, and the top level has no further effect in the
  // table. As level is a reference, the increment below changes the club itself.
  if (level == 0 || level == highestLevel) throw Error{"cannot_boost"};
  if (managerLevel(club)["available_boosters"] < 1) throw Error{"no_boosters"};
  expectSamePrice(world, user, request, "staff");
  ++level;
  return {{"success", true}};
}

Json resetBoosters(World& world, User& user, const Request&) {
  Club& club = world.clubOf(user);
  // Costs nothing if nobody is above level 1. It has to be asked before the loop below, after
  // which that would always be so.
  if (std::ranges::any_of(club.staff, [](int level) { return level > 1; })) charge(user, Rules::staffResetCost);
  // Free jobs stay at 0, and everybody hired goes to 1: levels 0, 1 and 4 become 0, 1 and 1.
  for (int& level : club.staff) level = std::min(level, 1);
  // Without an experienced assistant nobody could change them any more.
  for (Player& player : club.squad) player.more.erase("custom_training");
  return {{"success", true}};
}

Json hire(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const std::vector<int> roles = applicants(club);
  const int role = request["type"].toInt();
  // The role must be among the two who apply now; another free job is refused just like a filled
  // one.
  if (!mayHire(world, club) || std::ranges::count(roles, role) == 0) throw Error{"nobody_to_hire"};
  club.staff[std::size_t(role)] = 1;
  club.nextStaff = world.round() + Rules::roundsBetweenHires;
  return {{"success", true}};
}

}  // namespace

// Goes by rounds like the countdown in getPersonnel, so hiring opens when that reaches zero.
bool mayHire(const World& world, const Club& club) {
  return !applicants(club).empty() && world.round() >= club.nextStaff;
}

Endpoints staffEndpoints() {
  return {{"personnel/get-personnel2", getPersonnel},
          {"personnel/hire-personnel", hire},
          {"club/add-booster", addBooster},
          {"club/reset-boosters", resetBoosters}};
}
