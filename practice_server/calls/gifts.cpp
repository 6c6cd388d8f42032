// Presents: for new managers who come back day after day, for those who were away for long, and along the tutorial.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/TourPrizes.h"

namespace {

// The type is sent to the client in the card of loginGift and comes back in the claim, where
// claimGift looks it up. What a user has reached is kept apart from this, in User::LoginGift.
struct LoginGift {
  const char* type;
  TourPrizes::Prize prize;
};
/// One after the other, a day apart. The last one takes a login on so many days.
const std::array loginGifts{LoginGift{"DAY_1", {0, "player_uncommon", 1}}, LoginGift{"DAY_2", {0, "chest", 3}},
                            LoginGift{"DAY_3", {0, "chest", 4}}, LoginGift{"DAY_4", {0, "player_rare", 2}},
                            LoginGift{"DAY_11", {0, "player_superrare", 3}}};
// The count of days stops here, and the last gift is ready as soon as it is reached.
constexpr int campaignDays = 7;

// True while the last gift is the one to come. Once it is claimed, number equals the size of the
// list and this is false again.
bool isCampaign(const User::LoginGift& state) { return state.number == loginGifts.size() - 1; }

// The state holds a round, which is turned into a time here. The floor of 0 matters, since 0 is
// what claimLoginGift takes for ready.
qint64 secondsUntil(const World& world, const User::LoginGift& state) {
  return std::max<qint64>(0, world.startOf(state.ready) - world.now());
}

Json claimLoginGift(World& world, User& user, std::size_t number) {
  const LoginGift& gift = loginGifts[number];
  const Json due = loginGift(world, user);
  // Gifts are claimed in order, so each one below number has been taken.
  if (user.loginGift.number > number) throw Error{"already_claimed"};
  // The null check comes first, as there is no type to read without a card. A missing countdown
  // counts as 1, so the last gift is refused until its seven days are full.
  if (due.is_null() || due["type"] != gift.type || due.value("countdown", 1) != 0) throw Error{"gift_not_ready"};
  Json data{{"success", true}, {"claimed", TourPrizes::open(world, user, gift.prize)}};
  User::LoginGift& state = user.loginGift;
  // The next wait runs from the claim, so a late claim moves all later gifts. Fields that aren't
  // named here, such as days, go back to their defaults.
  state = {.number = state.number + 1, .ready = world.round() + Rules::roundsInDay};
  // After DAY_3 number is 3 and a countdown follows; after DAY_4 it is 4 and there is none,
  // because the last gift counts days.
  if (state.number < loginGifts.size() - 1) data["gifts"]["countdown"] = secondsUntil(world, state);
  return data;
}

Json claimGift(World& world, User& user, const Request& request) {
  const std::string type = (request["gift_type"] + request["type"]).toStdString();
  const auto gift = std::ranges::find(loginGifts, type, &LoginGift::type);
  if (gift != loginGifts.end()) return claimLoginGift(world, user, std::size_t(gift - loginGifts.begin()));
  // The insertion is check and record in one, and comes before the payment: the same type cannot
  // be paid twice.
  if (!user.tutorialGifts.insert(type).second) throw Error{"already_claimed"};
  Club& club = world.clubOf(user);
  const bool isForMidfielder = type == "TRANSFER_2";
  if (isForMidfielder) club.isPromisedMidfielder = true;
  pay(club, CashInjections, type == "MATCH_LOST" ? 10'000'000 : isForMidfielder ? Rules::midfielderMoney : 1'000'000);
  return {{"success", true}};
}

Json claimWelcome(World& world, User& user, const Request& request) {
  // The type is compared first, so that a request for something else doesn't use up the flag. The
  // exchange clears it, and a second claim fails.
  if (request["type"] != "welcome_back" || !std::exchange(user.visits.isBack, false)) throw Error{"nothing_to_claim"};
  const Json rewards{{{"type", "cash"}, {"amount", 1'000'000}}, {{"type", "credits"}, {"amount", 20}}};
  for (const Json& row : rewards) reward(world, user, row);
  constexpr int epic = 5;  // as the chests of the welcome look
  return {{"rewards", rewards}, {"rarity", epic}};
}

}  // namespace

void countGiftDay(const World& world, User& user) {
  User::LoginGift& state = user.loginGift;
  // The exchange notes today and compares the day before it, so several logins on one day count
  // once. Before the last gift nothing is noted.
  if (!isCampaign(state) || std::exchange(state.today, world.day()) == world.day()) return;
  state.days = std::min(campaignDays, state.days + 1);
}

/// There are daily gifts from the end of the first match on.
Json loginGift(const World& world, User& user) {
  if (!user.profile.hasPlayedFirstMatch) return {};
  // A ready round of 0 means that no wait has begun. The first look starts it, which is why the
  // user isn't const.
  if (user.loginGift.ready == 0) user.loginGift.ready = world.round() + Rules::roundsInDay;
  User::LoginGift& state = user.loginGift;
  if (state.number >= loginGifts.size()) return {};
  Json card{{"type", loginGifts[state.number].type}};
  if (!isCampaign(state)) {
    card["countdown"] = secondsUntil(world, state);
    return card;
  }
  card["days"] = state.days;
  // With 6 days the card has no countdown at all; with 7 it has 0 and can be claimed.
  if (state.days == campaignDays) card["countdown"] = 0;
  return card;
}

Endpoints giftEndpoints() { return {{"club/claim-gifts", claimWelcome}, {"tutorial/claim-gift2", claimGift}}; }
