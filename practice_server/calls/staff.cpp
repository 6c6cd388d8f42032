// The eight members of the staff, and the boosters with which a manager makes them better.

#include "practice_server/calls/Forms.h"

namespace {

constexpr int highestLevel = int(Rules::staffEffect.size()) - 1;

Json getPersonnel(World& world, Json& user, const Request&) {
  const Club& club = world.clubOf(user);
  Json data = ownClubCard(world, user);
  for (int role = President; role <= Secretary; ++role) {
    data["personnel"].push_back(
        {{"personnel_type", role}, {"boost", club.staff[std::size_t(role)]}, {"levels_diff", Rules::staffEffect}});
  }
  data["reset_cost"] = Rules::staffResetCost;
  data["unlock"] = {{"unlocked_personnel", {1, 2, 3, 4, 5, 6, 7, 8}}, {"available", Json::array()}};
  return data;
}

Json addBooster(World& world, Json& user, const Request& request) {
  Club& club = world.clubOf(user);
  const int role = request["personnel_type"].toInt();
  if (role < President || role > Secretary || club.staff[std::size_t(role)] == highestLevel)
    throw Error{"cannot_boost"};
  if (managerLevel(club)["available_boosters"] < 1) throw Error{"no_boosters"};
  ++club.staff[std::size_t(role)];
  return {{"success", true}};
}

Json resetBoosters(World& world, Json& user, const Request&) {
  charge(user, Rules::staffResetCost);
  world.clubOf(user).staff.fill(1);
  return {{"success", true}};
}

Json hire(World&, Json&, const Request&) { throw Error{"nobody_to_hire"}; }  // everybody is there from the start

}  // namespace

Endpoints staffEndpoints() {
  return {{"personnel/get-personnel2", getPersonnel},
          {"personnel/hire-personnel", hire},
          {"club/add-booster", addBooster},
          {"club/reset-boosters", resetBoosters}};
}
