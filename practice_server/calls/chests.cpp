// The chests of the shop, which one can open now and then.

#include "practice_server/calls/Forms.h"

namespace {

struct ShopChest {
  const char* name;
  int cost, rarity, credits;
  qint64 cash;
  int rounds;  // until the next one
};
constexpr std::array shopChests{ShopChest{"gift1", 0, 1, 5, 100'000, 14 * Rules::roundsInDay},
                                ShopChest{"chest1", 60, 3, 0, 1'500'000, 0},
                                ShopChest{"chest2", 160, 5, 0, 4'500'000, 0}};

bool isAvailable(const World& world, const User& user, const ShopChest& chest) {
  const auto ready = user.shop.chests.find(chest.name);
  return ready == user.shop.chests.end() || ready->second <= world.round();
}

constexpr int chestDiscount = 25;
int costOf(const World& world, const ShopChest& chest) {
  return hasShopBonus(world.day()) ? chest.cost * (100 - chestDiscount) / 100 : chest.cost;
}

Json claimTimedOffer(World& world, User& user, const Request& request) {
  const auto chest =
      std::ranges::find(shopChests, request["type"], [](const ShopChest& one) { return QString(one.name); });
  if (chest == shopChests.end() || !isAvailable(world, user, *chest)) throw Error{"offer_over"};
  expectSameOffer(world, request);
  charge(user, costOf(world, *chest));
  user.shop.chests[chest->name] = world.round() + chest->rounds;
  Json rewards = Json::array({{{"type", "cash"}, {"amount", chest->cash}}});
  if (chest->credits > 0) rewards.push_back({{"type", "credits"}, {"amount", chest->credits}});
  for (const Json& row : rewards) rewardFromShop(world, user, row);
  return {{"rewards", rewards}, {"rarity", chest->rarity}};
}

}  // namespace

Json chestCards(const World& world, const User& user) {
  Json cards;
  for (const ShopChest& chest : shopChests) {
    Json& card = cards[chest.name] = {
        {"available", isAvailable(world, user, chest)}, {"rarity", chest.rarity}, {"cost", costOf(world, chest)}};
    if (costOf(world, chest) < chest.cost) card.update({{"cost_before", chest.cost}, {"discount", chestDiscount}});
  }
  return cards;
}

Endpoints chestEndpoints() { return {{"shop/claim-timed-offer", claimTimedOffer}}; }
