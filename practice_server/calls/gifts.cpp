// Presents: for new managers who come back day after day, for who comes back after a long time, and along the tutorial.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/TourPrizes.h"

namespace {

struct LoginGift {
  const char* type;
  TourPrizes::Prize prize;
};
/// One after the other, a day apart. The last one takes a login on so many days.
const std::array loginGifts{LoginGift{"DAY_1", {0, "player_uncommon", 1}}, LoginGift{"DAY_2", {0, "chest", 3}},
                            LoginGift{"DAY_3", {0, "chest", 4}}, LoginGift{"DAY_4", {0, "player_rare", 2}},
                            LoginGift{"DAY_11", {0, "player_superrare", 3}}};
constexpr int campaignDays = 7;

bool isCampaign(const Json& state) { return state["number"] == loginGifts.size() - 1; }

/// Counts the days on which the manager looks in.
void countDay(const World& world, Json& state) {
  const int today = world.day();
  if (state["today"] != today) state["days"] = std::min(campaignDays, state["days"].get<int>() + 1);
  state["today"] = today;
}

qint64 secondsUntil(const World& world, const Json& state) {
  return std::max<qint64>(0, world.startOf(state["ready"]) - world.now());
}

Json claimLoginGift(World& world, Json& user, std::size_t number) {
  const LoginGift& gift = loginGifts[number];
  const Json due = loginGift(world, user);
  if (user.contains("login_gift") && user["login_gift"]["number"] > number) throw Error{"already_claimed"};
  if (due.is_null() || due["type"] != gift.type || due.value("countdown", 1) != 0) throw Error{"gift_not_ready"};
  Json data{{"success", true}, {"claimed", TourPrizes::open(world, user, gift.prize)}};
  Json& state = user["login_gift"];
  state = {{"number", state["number"].get<int>() + 1},
           {"ready", world.round() + Rules::roundsInDay},
           {"today", -1},
           {"days", 0}};
  if (state["number"] < loginGifts.size() - 1) data["gifts"]["countdown"] = secondsUntil(world, state);
  return data;
}

Json claimGift(World& world, Json& user, const Request& request) {
  const std::string type = (request["gift_type"] + request["type"]).toStdString();
  const auto gift = std::ranges::find(loginGifts, type, &LoginGift::type);
  if (gift != loginGifts.end()) return claimLoginGift(world, user, std::size_t(gift - loginGifts.begin()));
  Json& claimed = user["gifts"][type];
  if (claimed == true) throw Error{"already_claimed"};
  claimed = true;
  pay(world.clubOf(user), CashInjections,
      type == "MATCH_LOST"   ? 10'000'000
      : type == "TRANSFER_2" ? 3'000'000
                             : 1'000'000);
  return {{"success", true}};
}

Json claimWelcome(World& world, Json& user, const Request& request) {
  if (request["type"] != "welcome_back" || user.erase("is_back") == 0) throw Error{"nothing_to_claim"};
  const Json rewards{{{"type", "cash"}, {"amount", 1'000'000}}, {{"type", "credits"}, {"amount", 20}}};
  for (const Json& row : rewards) reward(world, user, row);
  constexpr int epic = 5;  // as the chests of the welcome look
  return {{"rewards", rewards}, {"rarity", epic}};
}

}  // namespace

/// There are daily gifts from the end of the first match on.
Json loginGift(const World& world, Json& user) {
  if (!user["profile"].value("retention_started", false)) return {};
  if (!user.contains("login_gift")) {
    user["login_gift"] = {{"number", 0}, {"ready", world.round() + Rules::roundsInDay}, {"today", -1}, {"days", 0}};
  }
  Json& state = user["login_gift"];
  if (state["number"] >= loginGifts.size()) return {};
  Json card{{"type", loginGifts[state["number"].get<std::size_t>()].type}};
  if (!isCampaign(state)) {
    card["countdown"] = secondsUntil(world, state);
    return card;
  }
  countDay(world, state);
  card["days"] = state["days"];
  if (state["days"] == campaignDays) card["countdown"] = 0;
  return card;
}

Endpoints giftEndpoints() { return {{"club/claim-gifts", claimWelcome}, {"tutorial/claim-gift2", claimGift}}; }
