// The shop: what is sold there, and what a purchase brings. A receipt is rewarded once, however often it is shown.

#include "practice_server/calls/Forms.h"
#include "practice_server/calls/Products.h"
#include "practice_server/world/Squads.h"

namespace {

// Shows the shop and turns receipts into rewards. The shop view goes through the sections and
// makes a card for each product still on offer; valueOf says what is in it, and delivery uses the
// same function, so both agree on the contents. Validation finds the product by the receipt, works
// out the round of payment and has the goods delivered as of that round. What was bought, the
// receipts already rewarded and the free agents of recent seasons are kept in user.shop.
Json skus(World&, User&, const Request&) { return {{"skus", Products::soldFor}}; }

/// The players without a club who would come to this one, or would have come in an earlier season.
const std::map<std::string, Player>& agents(World& world, User& user, int season) {
  struct Agent {
    const char *sku, *place;
    int quality, age;  // against those of his league
  };
  static constexpr std::array wanted{Agent{"player_reserve", "dcl", 2, 29}, Agent{"player_young", "ml", 4, 18},
                                     Agent{"player_regular", "mcl", 9, 25}, Agent{"player_idol", "fc", 30, 27}};
  constexpr std::size_t seasonsKept = 3;         // for payments that are checked late
  const int league = world.clubOf(user).league;  // without a club nobody comes
  // The players are made once for a season and then kept, so that the one who is shown is also the
  // one who is delivered. The map is handed out by reference into this vector: a later call that
  // adds a season may move or drop it.
  std::vector<User::Agents>& all = user.shop.agents;
  const auto known = std::ranges::find(all, season, &User::Agents::season);
  if (known != all.end()) return known->players;
  // The entry that was added first makes room, so there are at most three seasons at a time.
  if (all.size() == seasonsKept) all.erase(all.begin());
  auto& players = all.emplace_back(season).players;
  for (const Agent& agent : wanted) {
    // The quality is set against the club's league at the time the players are made. With a
    // strength of 40, the reserve would get 42 and the idol 70.
    const int quality = Rules::strengthOf(league) + agent.quality;
    players[agent.sku] = makePlayer(world, agent.place, quality, agent.age);
  }
  return players;
}

// Gives the round in which the product was last paid for, or -1 if it never was. Round 0 counts as
// a purchase, so callers have to compare with zero and not test for true.
int boughtAt(const User& user, int product) {
  const auto bought = user.shop.bought.find(std::to_string(product));
  return bought == user.shop.bought.end() ? -1 : bought->second;  // round
}

// Lists what a product brings, as rows with a type. A product of the players section gives a
// single row with the card of this season's free agent, and withBonus plays no part there. The
// others give one row for each content that has a type.
Json valueOf(World& world, User& user, const Product& product, bool withBonus) {
  if (std::string(product.section) == "players") {
    const Player& player = agents(world, user, world.season()).at(product.sku);
    Json card = playerCard(world, world.clubOf(user), player);
    card["free_agent"] = {{"is_bought", findPlayer(world, player.id) != nullptr},
                          {"expires_in", world.endOfSeason() - world.now()}};
    return Json::array({{{"type", "player"}, {"player", card}}});
  }
  Json value = Json::array();
  for (const Content& content : product.contents) {
    if (!content.type) continue;
    value.push_back({{"type", content.type}});
    // An amount that has a before is the raised one. With before 100 and amount 120, a bonus day
    // gives 120 and names 100 as amount_before; on other days the row says just 100.
    if (content.amount > 0) value.back()["amount"] = content.before > 0 && !withBonus ? content.before : content.amount;
    if (content.before > 0 && withBonus) value.back()["amount_before"] = content.before;
    if (content.daily > 0) value.back().update({{"daily", content.daily}, {"days", content.days}});
  }
  return value;
}

// Describes one product and whether it can be bought now. The cases for can_buy exclude each other
// and the first that fits decides: a free agent, a product that needs another one first, a bundle
// that has to wait, and the loyalty pack while it still runs.
Json productCard(World& world, User& user, const Product& product) {
  const bool withBonus = product.bonus > 0 && hasShopBonus(world.day());
  Json card{{"id", product.id},
            {"can_buy", true},
            {"sku", product.sku},
            {"section", product.section},
            {"name_key", product.name},
            {"image", product.picture},
            {"value", valueOf(world, user, product, withBonus)}};
  if (withBonus) card["bonus"] = {{"bonus_percent", product.bonus}};
  if (product.discount > 0) card.update({{"discount", product.discount}, {"sku_before", product.before}});
  if (product.worth) card["value_times_sticker"] = product.worth;
  if (product.id == Products::starterPack) card["sub_header_key"] = "Game/Shop/Once for every club";

  const int bought = boughtAt(user, product.id);
  if (std::string(product.section) == "players") {
    // Relies on valueOf putting the free agent's card into the first row.
    card["can_buy"] = card["value"][0]["player"]["free_agent"]["is_bought"] == false;
  } else if (product.after > 0 && boughtAt(user, product.after) < 0) {
    card["can_buy"] = false;
    card["required_product"] = {{"id", product.after}};
  } else if (product.id >= Products::professional && product.id <= Products::legend && bought >= 0) {
    // The wait is counted in rounds from the round of payment. If a day had 4 rounds and the wait
    // were 7 days, a bundle paid for in round 10 could be bought again from round 38. The bundles
    // are recognised by a range of ids, so a new id between professional and legend would wait as
    // well.
    const int again = bought + Products::daysBetweenBundles * Rules::roundsInDay;
    if (again > world.round()) card.update({{"can_buy", false}, {"rebuy_in", world.startOf(again) - world.now()}});
  } else if (product.id == Products::loyaltyPack && user.shop.loyalty.daysLeft > 0) {
    card.update({{"can_buy", false},
                 {"daily_payout", Rules::loyaltyDaily},
                 {"days_left", user.shop.loyalty.daysLeft},
                 {"last_payout", world.now() - user.shop.loyalty.paid}});
  }
  return card;
}

const Player& sign(World& world, User& user, const Player& player) {
  user.shop.players.insert(player.id);
  return join(world, world.clubOf(user), player);
}

/// He gets what was on sale in the round in which he has paid. What lies in a pack comes at once, a young star out of a
/// pack of cards. The same may have been bought on another device while the store asked: nothing is paid for in vain.
Json deliver(World& world, User& user, const Product& product, int paid) {
  Club& club = world.clubOf(user);
  Json rewards = Json::array();
  if (std::string(product.section) == "players") {
    // The season comes from the round of payment and not from today. The player is copied, because
    // his id may change in the next line and the agent on offer has to keep his own.
    Player player = agents(world, user, paid / Rules::roundsInSeason).at(product.sku);
    if (findPlayer(world, player.id)) player.id = world.newId();  // somebody else, who is as good
    return Json::array({{{"redir_tactics", true}, {"player", playerCard(world, club, sign(world, user, player))}}});
  }
  const int day = paid / Rules::roundsInDay;
  // With a bonus on day 2, a receipt paid on day 3 still gets it, and one paid on day 4 does not.
  const bool withBonus = hasShopBonus(day) || hasShopBonus(day - 1);  // he may have paid in the last minute
  for (const Json& row : valueOf(world, user, product, withBonus)) {
    if (row["type"] == "player") {
      const int quality = Rules::strengthOf(club.league) + (product.id == Products::legend ? 20 : 10);
      const char* place = product.id == Products::legend ? "fc" : "mcl";
      const Player& star = sign(world, user, makePlayer(world, place, quality, Rules::youthAge));
      rewards.push_back({{"type", "player"}, {"player", playerCard(world, club, star)}});
    } else if (row["type"] == "camp") {
      rewards.push_back({{"type", "training"}, {"level", 2}});
    } else {
      rewards.push_back({{"type", row["type"]}, {"amount", row["amount"]}});
    }
    // Each row is handed on as soon as it is listed. Free agents have returned above and do not
    // get here.
    rewardFromShop(world, user, rewards.back());
  }
  if (product.id == Products::starterPack) user.profile.hasStarterPack = true;
  if (product.id == Products::loyaltyPack) {
    // Days that are left are kept and the new ones added on top: 5 left and a pack of 30 would
    // make 35. The time of the last payout starts anew.
    user.shop.loyalty = {user.shop.loyalty.daysLeft + Rules::loyaltyDays, world.now()};
  }
  return rewards;
}

/// Offers that the shop shows only once.
bool isOver(const User& user, const Product& product) {
  return (product.id == Products::starterPack || product.id == Products::kickoffPack) &&
         boughtAt(user, product.id) >= 0;
}

// Builds the sections in the order of Products::sections and leaves out those without products, so
// all and tabs stay in step. The special section is not made from products and is added last in
// any case.
Json getShop(World& world, User& user, const Request&) {
  Json all = Json::array(), tabs = Json::array();
  for (const char* name : Products::sections) {
    Json section{{"section", name}, {"products", Json::array()}};
    for (const Product& product : Products::all) {
      if (std::string(product.section) == name && !isOver(user, product)) {
        section["products"].push_back(productCard(world, user, product));
      }
    }
    if (section["products"].empty()) continue;
    if (std::string(name) == "credits" && hasShopBonus(world.day())) {
      section.update({{"offer_expires_in", world.endOfDay() - world.now()}, {"highlight", true}});
    }
    all.push_back(section);
    tabs.push_back(name);
  }
  Json special{{"section", "special"},
               {"videos", {{"available", true}}},
               {"offerwall", {{"available", true}}},
               {"crosspromo", promoCard(user)}};
  special.update(chestCards(world, user));
  if (hasShopBonus(world.day())) special["offer_expires_in"] = world.endOfDay() - world.now();
  all.push_back(special);
  tabs.push_back("special");
  return {{"sections", all}, {"tabs", tabs}, {"selected_section", "credits"}};
}

/// A receipt of the practice store says what was bought and when.
Json validatePayment(World& world, User& user, const Request& request) {
  const std::string receipt = request["payload"].toStdString();
  // The space after the sku belongs to the comparison. Without it a receipt for "pack_10" would
  // also match a product called "pack_1".
  const auto isPaid = [&](const Product& product) { return receipt.starts_with(std::string(product.sku) + " "); };
  const auto product = std::ranges::find_if(Products::all, isPaid);
  if (product == Products::all.end()) throw Error{"invalid_receipt"};
  // One that is shown again was rewarded already; the store has yet to hear of it.
  Json purchase{{"success", true}};
  if (!user.shop.receipts.contains(receipt)) {
    // The second word of the receipt is the time of payment, and everything that follows goes by
    // its round.
    const int paid = world.roundAt(request["payload"].section(' ', 1, 1).toLongLong());
    purchase["rewards"] = deliver(world, user, *product, paid);
    // Noted only after the delivery, so if that throws, the receipt can still be shown again and
    // rewarded.
    user.shop.receipts.insert(receipt);
    user.shop.bought[std::to_string(product->id)] = paid;
    world.keepNow();
  }
  return {{"purchase", purchase}};
}

}  // namespace

// Days 2, 5, 8 and so on have a bonus. The view of the shop and the delivery both ask here, which
// keeps what is promised and what is given on the same days.
bool hasShopBonus(int day) { return day % 3 == 2; }

Endpoints shopEndpoints() {
  return {{"shop/get-skus", skus}, {"shop/get-shop", getShop}, {"shop/validate-payment", validatePayment}};
}
