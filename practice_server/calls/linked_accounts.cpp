// Accounts that are linked with a social network, and the choice between two clubs.

#include "practice_server/calls/Forms.h"

namespace {

/// The login token of the account that is linked with a member of the social network; empty without one.
std::string linkedWith(World& world, const std::string& member) {
  for (const auto& [token, user] : world.users()) {
    if (user.profile.facebookId == member) return token;
  }
  return {};
}

Json getFacebookUser(World& world, User&, const Request& request) {
  Json answer{{"name", "Practice member"}};
  const std::string token = linkedWith(world, request["facebook_token"].toStdString());
  if (token.empty()) return answer;
  answer["user_id"] = world.users()[token].profile.id;
  answer["token"] = token;
  return answer;
}

/// An account and its club, for a user who has to choose between two.
Json ownedClub(const World& world, const User& user) {
  constexpr std::size_t best = 3;
  Json players = playerCards(world, world.clubOf(user));
  std::stable_sort(players.begin(), players.end(),
                   [](const Json& one, const Json& other) { return one["sell_price"] > other["sell_price"]; });
  if (players.size() > best) players.erase(players.begin() + best, players.end());
  return {{"user_id", user.profile.id},
          {"club", ownClubCard(world, user)},
          {"user_created", user.profile.created},
          {"credits", user.credits},
          {"players", players}};
}

/// The first account that is linked keeps the link; every other one is led there. A user with a club in both chooses
/// one.
Json connectFacebook(World& world, User& user, const Request& request) {
  const std::string member = request["facebook_token"].toStdString();
  if (member.empty()) throw Error{"auth_failed"};
  const std::string token = request["token"].toStdString();
  const std::string linked = linkedWith(world, member);
  if (!linked.empty() && linked != token && user.hasClub() && world.users()[linked].hasClub()) {
    return {{"success", false},
            {"double_clubs", {{"new", ownedClub(world, user)}, {"old", ownedClub(world, world.users()[linked])}}}};
  }
  if (linked.empty()) user.profile.facebookId = member;
  return {{"success", true},
          {"same_user", linked.empty() || linked == token},
          {"token", linked.empty() ? token : linked},
          {"fbid", member}};
}

/// Finds the old club of a user who has begun anew.
Json reconnectFacebook(World& world, User&, const Request& request) {
  const std::string token = linkedWith(world, request["facebook_token"].toStdString());
  return token.empty() ? Json{{"success", false}} : Json{{"success", true}, {"token", token}};
}

/// Only between the account that asks and the one that is linked already.
Json selectWithFacebook(World& world, User& user, const Request& request) {
  const std::string member = request["facebook_token"].toStdString();
  const std::string linked = linkedWith(world, member), token = request["token"].toStdString();
  if (member.empty() || linked.empty()) throw Error{"auth_failed"};
  const auto isKept = [&](const User& one) { return one.profile.id == request["selected_user_id"].toLongLong(); };
  const bool keepsThis = isKept(user);
  if (!keepsThis && !isKept(world.users()[linked])) throw Error{"user_does_not_exist"};
  world.users()[linked].profile.facebookId.reset();
  const std::string& kept = keepsThis ? token : linked;
  world.users()[kept].profile.facebookId = member;
  return {{"token", kept}};
}

/// Whether the login that the games service keeps leads to another club.
Json findSecondClub(World& world, User& user, const Request& request) {
  const User* other = world.user(request["google_token"]);
  if (!other || !other->hasClub() || other->profile.id == user.profile.id) return Json::object();
  return {{"double_clubs", {{"new", ownedClub(world, user)}, {"old", ownedClub(world, *other)}}}};
}

}  // namespace

Endpoints linkedAccountEndpoints() {
  return {{"public/get-facebook-user", getFacebookUser},
          {"user/connect-facebook", connectFacebook},
          {"user/reconnect-facebook", reconnectFacebook},
          {"user/reconnect-google", accept},
          {"user/connect-google", accept},
          {"user/get-double-users-google", findSecondClub},
          {"user/select-from-double-users-facebook", selectWithFacebook},
          {"user/select-from-double-users-google", accept}};
}
