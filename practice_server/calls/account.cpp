// The login and the account.

#include <QDateTime>
#include <QLocale>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Season.h"

namespace {

Json connect(World& world, Json&, const Request& request) {
  const QString token = request["token"];
  if (token.isEmpty()) throw Error{"auth_failed"};
  const bool isNew = !world.user(token);
  Json& user = isNew ? world.addUser(token) : *world.user(token);
  Json data{{"new_user", isNew},
            {"new_club", isNew},
            {"staff", {1, 2, 3, 4, 5, 6, 7, 8}},
            {"user", user["profile"]},
            {"sl_enabled", true}};
  if (!World::hasClub(user)) {
    data["signup_version"] = int(world.signup);
    data.update(franchiseList(world));
  } else {
    data["club"] = ownClubCard(world, user);
    if (user.contains("is_back")) data["welcome_back_reward"] = {"chest"};
    data["staff"] = hiredStaff(world.clubOf(user));
  }
  return data;
}

/// The login token of the account that is linked with a member of the social network; empty without one.
std::string linkedWith(World& world, const std::string& member) {
  for (const auto& [token, user] : world.users()) {
    if (user["profile"].value("facebook_id", "") == member) return token;
  }
  return {};
}

Json getFacebookUser(World& world, Json&, const Request& request) {
  Json answer{{"name", "Practice member"}};
  const std::string token = linkedWith(world, request["facebook_token"].toStdString());
  if (token.empty()) return answer;
  answer["user_id"] = world.users()[token]["profile"]["id"];
  answer["token"] = token;
  return answer;
}

/// An account and its club, for a user who has to choose between two.
Json ownedClub(const World& world, const Json& user) {
  constexpr std::size_t best = 3;
  Json players = playerCards(world, world.clubOf(user));
  std::stable_sort(players.begin(), players.end(),
                   [](const Json& one, const Json& other) { return one["sell_price"] > other["sell_price"]; });
  if (players.size() > best) players.erase(players.begin() + best, players.end());
  return {{"user_id", user["profile"]["id"]},
          {"club", ownClubCard(world, user)},
          {"user_created", user["profile"]["created"]},
          {"credits", user["credits"]},
          {"players", players}};
}

/// The first account that is linked keeps the link; every other one is led there. A user with a club in both chooses
/// one.
Json connectFacebook(World& world, Json& user, const Request& request) {
  const std::string member = request["facebook_token"].toStdString();
  if (member.empty()) throw Error{"auth_failed"};
  const std::string token = request["token"].toStdString();
  const std::string linked = linkedWith(world, member);
  if (!linked.empty() && linked != token && World::hasClub(user) && World::hasClub(world.users()[linked])) {
    return {{"success", false},
            {"double_clubs", {{"new", ownedClub(world, user)}, {"old", ownedClub(world, world.users()[linked])}}}};
  }
  if (linked.empty()) user["profile"]["facebook_id"] = member;
  return {{"success", true},
          {"same_user", linked.empty() || linked == token},
          {"token", linked.empty() ? token : linked},
          {"fbid", member}};
}

/// Finds the old club of who has begun anew.
Json reconnectFacebook(World& world, Json&, const Request& request) {
  const std::string token = linkedWith(world, request["facebook_token"].toStdString());
  return token.empty() ? Json{{"success", false}} : Json{{"success", true}, {"token", token}};
}

/// Only between the account that asks and the one that is linked already.
Json selectWithFacebook(World& world, Json& user, const Request& request) {
  const std::string member = request["facebook_token"].toStdString();
  const std::string linked = linkedWith(world, member), token = request["token"].toStdString();
  if (member.empty() || linked.empty()) throw Error{"auth_failed"};
  const auto isKept = [&](const Json& one) { return one["profile"]["id"] == request["selected_user_id"].toLongLong(); };
  const bool keepsThis = isKept(user);
  if (!keepsThis && !isKept(world.users()[linked])) throw Error{"user_does_not_exist"};
  world.users()[linked]["profile"].erase("facebook_id");
  const std::string& kept = keepsThis ? token : linked;
  world.users()[kept]["profile"]["facebook_id"] = member;
  return {{"token", kept}};
}

/// Whether the login that the games service keeps leads to another club.
Json findSecondClub(World& world, Json& user, const Request& request) {
  const Json* other = world.user(request["google_token"]);
  if (!other || !World::hasClub(*other) || (*other)["profile"]["id"] == user["profile"]["id"]) return Json::object();
  return {{"double_clubs", {{"new", ownedClub(world, user)}, {"old", ownedClub(world, *other)}}}};
}

Json getLanguages(World&, Json&, const Request&) { return {{"languages", languagesOnOffer()}}; }

Json setLanguage(World&, Json& user, const Request& request) {
  user["profile"]["language"] = request["language"].toStdString();
  return {{"success", true}};
}

Json deleteUser(World& world, Json& user, const Request& request) {
  world.clubOf(user).isManaged = false;
  world.images().erase(user["profile"]["id"].dump());
  world.users().erase(request["token"].toStdString());
  return {{"success", true}};
}

/// The first match is over: no other device begins with it again.
Json startRetention(World&, Json& user, const Request&) {
  user["profile"]["retention_started"] = true;
  user.erase("first_match");
  return {{"success", true}};
}

/// The help speaks of the next round, of the finals in the season's last one, and of the day that follows it.
Json pageAssistant(World& world, Json& user, const Request&) {
  const auto local = [](qint64 unixTime) { return QDateTime::fromSecsSinceEpoch(unixTime); };
  const auto clockAt = [local](qint64 unixTime) { return local(unixTime).toString("HH:mm").toStdString(); };
  const QLocale language(QString::fromStdString(user["profile"].value("language", "en-GB")).replace('-', '_'));
  const int weekday = local(world.endOfSeason()).date().dayOfWeek();
  return {{"replace",
           {{"[sllow]", "sl4"},
            {"[sllowplus1]", "sl3"},
            {"[kickofftime]", clockAt(world.startOf(world.round() + 1))},
            {"[finalkickofftime]", clockAt(world.endOfSeason() - world.roundLength() / 2)},
            {"[day]", language.dayName(weekday).toStdString()},
            {"[maxskillsum]", "2000"}}}};
}

}  // namespace

void noteVisit(const World& world, Json& user) {
  const qint64 season = qint64(Rules::roundsInSeason) * world.roundLength();
  if (world.now() - user.value("last_seen", world.now()) >= season) user["is_back"] = true;
  user["last_seen"] = world.now();
  const int today = Season::dayOf(world);
  if (std::exchange(user["last_day"], today) != today) user["login_days"] = user.value("login_days", 0) + 1;
}

Endpoints accountEndpoints() {
  return {{"public/connect", connect},
          {"public/log-app-start", accept},
          {"public/log-error", accept},
          {"public/send-delta-event", accept},
          {"delta-dna/send-event", accept},
          {"user/get-resume", accept},
          {"user/session-info", accept},
          {"user/register-campaign", accept},
          {"tutorial/start-tutorial-retention", startRetention},
          {"public/get-facebook-user", getFacebookUser},
          {"user/connect-facebook", connectFacebook},
          {"user/reconnect-facebook", reconnectFacebook},
          {"user/reconnect-google", accept},
          {"user/connect-google", accept},
          {"user/get-double-users-google", findSecondClub},
          {"user/select-from-double-users-facebook", selectWithFacebook},
          {"user/select-from-double-users-google", accept},
          {"user/get-languages", getLanguages},
          {"user/set-language", setLanguage},
          {"user/delete-user", deleteUser},
          {"user/get-page-assistant", pageAssistant}};
}
