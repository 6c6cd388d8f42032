// What is sold. A receipt is rewarded once, however often it is shown.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Squads.h"

namespace {

struct Content {
  const char* type = nullptr;
  qint64 amount = 0, before = 0;  // with and without the bonus
  qint64 daily = 0, days = 0;
};
struct Product {
  int id;
  const char *sku, *section, *name, *picture;
  std::array<Content, 3> contents = {};
  int after = 0;  // the product that has to be bought before
  int discount = 0, bonus = 0;
  const char *before = nullptr, *worth = nullptr;
};
constexpr int starterPack = 3, kickoffPack = 4, professional = 14, superstar = 15, legend = 16;
constexpr int loyaltyPack = 20;
constexpr int daysBetweenBundles = 3;
constexpr std::array products{
    Product{starterPack,
            "starter_pack",
            "first",
            "Game/Shop/Starter pack",
            "",
            {{{"credits", 1'100}, {"cash", 7'000'000}, {"player"}}},
            0,
            50,
            0,
            "starter_pack_before",
            "4"},
    Product{kickoffPack,
            "kickoff_pack",
            "pre_credits",
            "Game/Shop/Kick-off pack",
            "",
            {{{"credits", 150}, {"cash", 1'000'000}, {"camp"}}}},
    Product{31, "credits_100", "credits", "", "credits1.png", {{{"credits", 100}}}},
    Product{32, "credits_200", "credits", "", "credits2.png", {{{"credits", 200}}}},
    Product{33, "credits_500", "credits", "", "credits3.png", {{{"credits", 500}}}},
    Product{34, "credits_1100", "credits", "", "credits4.png", {{{"credits", 1'375, 1'100}}}, 0, 0, 25},
    Product{35, "credits_2300", "credits", "", "credits5.png", {{{"credits", 2'300}}}},
    Product{36, "credits_6000", "credits", "", "credits6.png", {{{"credits", 6'000}}}},
    Product{professional,
            "bundle_professional",
            "bundles",
            "Game/Shop/Professional",
            "credits4.png",
            {{{"credits", 500}, {"cash", 2'500'000}, {"camp"}}}},
    Product{superstar,
            "bundle_superstar",
            "bundles",
            "Game/Shop/Superstar",
            "credits5.png",
            {{{"credits", 1'400}, {"cash", 6'000'000}, {"player"}}},
            professional,
            50,
            0,
            "bundle_superstar_before"},
    Product{legend,
            "bundle_legend",
            "bundles",
            "Game/Shop/Legend",
            "credits6.png",
            {{{"credits", 6'000}, {"cash", 40'000'000}, {"player"}}},
            superstar},
    Product{loyaltyPack,
            "loyalty_pack",
            "loyalty",
            "Game/Shop/Loyalty pack",
            "",
            {{{"credits", 1'600, 0, Rules::loyaltyDaily, Rules::loyaltyDays}}}},
    Product{41, "cash_1m", "cash", "", "cash1.png", {{{"cash", 1'000'000}}}},
    Product{42, "cash_2m", "cash", "", "cash2.png", {{{"cash", 2'500'000}}}},
    Product{43, "cash_7m", "cash", "", "cash3.png", {{{"cash", 7'000'000}}}},
    Product{44, "cash_16m", "cash", "", "cash4.png", {{{"cash", 16'000'000}}}},
    Product{45, "cash_35m", "cash", "", "cash5.png", {{{"cash", 35'000'000}}}},
    Product{46, "cash_100m", "cash", "", "cash6.png", {{{"cash", 100'000'000}}}},
    Product{51, "player_reserve", "players", "", ""},
    Product{52, "player_young", "players", "", ""},
    Product{53, "player_regular", "players", "", ""},
    Product{54, "player_idol", "players", "", ""}};
constexpr std::array sections{"first", "pre_credits", "credits", "bundles", "loyalty", "cash", "players"};

/// The store has six prices and gives them out in this order, the lowest first.
constexpr std::array soldFor{"credits_100",
                             "credits_200",
                             "credits_500",
                             "credits_1100",
                             "credits_2300",
                             "credits_6000",
                             "cash_1m",
                             "cash_2m",
                             "cash_7m",
                             "cash_16m",
                             "cash_35m",
                             "cash_100m",
                             "player_reserve",
                             "kickoff_pack",
                             "starter_pack",
                             "starter_pack_before",
                             "loyalty_pack",
                             "bundle_legend",
                             "player_young",
                             "player_regular",
                             "bundle_professional",
                             "bundle_superstar",
                             "bundle_superstar_before",
                             "player_idol"};

Json skus(World&, Json&, const Request&) { return {{"skus", soldFor}}; }

/// Every third day credits come with a bonus. A purchase of the last minute gets it, too.
bool hasBonus(const World& world, int daysAgo = 0) { return (world.round() / Rules::roundsInDay - daysAgo) % 3 == 2; }
qint64 endOfDay(const World& world) {
  return world.startOf((world.round() / Rules::roundsInDay + 1) * Rules::roundsInDay) - world.now();
}

/// The players without a club who would come to this one.
Json& agents(World& world, Json& user) {
  struct Agent {
    const char *sku, *place;
    int quality, age;  // against those of his league
  };
  static constexpr std::array wanted{Agent{"player_reserve", "dcl", 2, 29}, Agent{"player_young", "ml", 4, 18},
                                     Agent{"player_regular", "mcl", 9, 25}, Agent{"player_idol", "fc", 30, 27}};
  const int league = world.clubOf(user).league;  // without a club nobody comes
  Json& all = user["agents"];
  if (!all.is_null() && all["season"] == world.season()) return all["players"];
  all = {{"season", world.season()}, {"players", Json::object()}};
  for (const Agent& agent : wanted) {
    const int quality = Rules::strengthOf(league) + agent.quality;
    all["players"][agent.sku] = makePlayer(world, agent.place, quality, agent.age);
  }
  return all["players"];
}

int boughtAt(const Json& user, int product) {
  return user.value("bought", Json::object()).value(std::to_string(product), -1);  // round
}

Json valueOf(World& world, Json& user, const Product& product, bool withBonus) {
  if (std::string(product.section) == "players") {
    const Player player = agents(world, user)[product.sku];
    Json card = playerCard(world, world.clubOf(user), player);
    card["free_agent"] = {{"is_bought", findPlayer(world, player.id) != nullptr},
                          {"expires_in", world.endOfSeason() - world.now()}};
    return Json::array({{{"type", "player"}, {"player", card}}});
  }
  Json value = Json::array();
  for (const Content& content : product.contents) {
    if (!content.type) continue;
    value.push_back({{"type", content.type}});
    if (content.amount > 0) value.back()["amount"] = content.before > 0 && !withBonus ? content.before : content.amount;
    if (content.before > 0 && withBonus) value.back()["amount_before"] = content.before;
    if (content.daily > 0) value.back().update({{"daily", content.daily}, {"days", content.days}});
  }
  return value;
}

Json productCard(World& world, Json& user, const Product& product) {
  const bool withBonus = product.bonus > 0 && hasBonus(world);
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
  if (product.id == starterPack) card["sub_header_key"] = "Game/Shop/Once for every club";

  const int bought = boughtAt(user, product.id);
  if (std::string(product.section) == "players") {
    card["can_buy"] = card["value"][0]["player"]["free_agent"]["is_bought"] == false;
  } else if (product.after > 0 && boughtAt(user, product.after) < 0) {
    card["can_buy"] = false;
    card["required_product"] = {{"id", product.after}};
  } else if (product.id >= professional && product.id <= legend && bought >= 0) {
    const int again = bought + daysBetweenBundles * Rules::roundsInDay;
    if (again > world.round()) card.update({{"can_buy", false}, {"rebuy_in", world.startOf(again) - world.now()}});
  } else if (product.id == loyaltyPack && user.contains("loyalty")) {
    const Json& loyalty = user["loyalty"];
    card.update({{"can_buy", false},
                 {"daily_payout", Rules::loyaltyDaily},
                 {"days_left", loyalty["left"]},
                 {"last_payout", world.now() - loyalty["paid"].get<qint64>()}});
  }
  return card;
}

/// What lies in a pack comes at once, a young star out of a pack of cards.
Json deliver(World& world, Json& user, const Product& product) {
  Club& club = world.clubOf(user);
  Json rewards = Json::array();
  if (std::string(product.section) == "players") {
    Player player = agents(world, user)[product.sku];
    if (!findPlayer(world, player.id)) join(world, club, player);
    return Json::array({{{"redir_tactics", true}, {"player", playerCard(world, club, player)}}});
  }
  for (const Json& row : valueOf(world, user, product, hasBonus(world) || hasBonus(world, 1))) {
    if (row["type"] == "player") {
      const int quality = Rules::strengthOf(club.league) + (product.id == legend ? 20 : 10);
      const Player& star =
          join(world, club, makePlayer(world, product.id == legend ? "fc" : "mcl", quality, Rules::youthAge));
      rewards.push_back({{"type", "player"}, {"player", playerCard(world, club, star)}});
    } else if (row["type"] == "camp") {
      rewards.push_back({{"type", "training"}, {"level", 2}});
    } else {
      rewards.push_back({{"type", row["type"]}, {"amount", row["amount"]}});
    }
    reward(world, user, rewards.back());
  }
  if (product.id == starterPack) user["profile"]["starter_pack_purchased"] = true;
  if (product.id == loyaltyPack) user["loyalty"] = {{"left", Rules::loyaltyDays}, {"paid", world.now()}};
  return rewards;
}

/// Offers that the shop shows only once.
bool isOver(const Json& user, const Product& product) {
  return (product.id == starterPack || product.id == kickoffPack) && boughtAt(user, product.id) >= 0;
}

// What one can open now and then.
struct Chest {
  const char* name;
  int cost, rarity, credits;
  qint64 cash;
  int rounds;  // until the next one
};
constexpr std::array chests{Chest{"gift1", 0, 1, 5, 100'000, 14 * Rules::roundsInDay},
                            Chest{"chest1", 60, 3, 0, 1'500'000, 0}, Chest{"chest2", 160, 5, 0, 4'500'000, 0}};

bool isAvailable(const World& world, const Json& user, const Chest& chest) {
  return user.value("chests", Json::object()).value(chest.name, 0) <= world.round();
}

// Other games of the house: their codes bring credits here, and this one has a code for each of them.
constexpr std::array otherGames{"zarvo", "kavelund", "qeb"};
constexpr int promoCredits = 25;

int claimedCodes(const Json& user) {
  const Json promos = user.value("promos", Json::object());
  return int(std::ranges::count_if(otherGames, [&](const char* game) { return promos.contains(game); }));
}

constexpr int chestDiscount = 25;
int costOf(const World& world, const Chest& chest) {
  return hasBonus(world) ? chest.cost * (100 - chestDiscount) / 100 : chest.cost;
}

Json getShop(World& world, Json& user, const Request&) {
  Json all = Json::array(), tabs = Json::array();
  for (const char* name : sections) {
    Json section{{"section", name}, {"products", Json::array()}};
    for (const Product& product : products) {
      if (std::string(product.section) == name && !isOver(user, product)) {
        section["products"].push_back(productCard(world, user, product));
      }
    }
    if (section["products"].empty()) continue;
    if (std::string(name) == "credits" && hasBonus(world)) {
      section.update({{"offer_expires_in", endOfDay(world)}, {"highlight", true}});
    }
    all.push_back(section);
    tabs.push_back(name);
  }
  Json special{{"section", "special"}, {"videos", {{"available", true}}}, {"offerwall", {{"available", true}}}};
  for (const Chest& chest : chests) {
    Json& card = special[chest.name] = {
        {"available", isAvailable(world, user, chest)}, {"rarity", chest.rarity}, {"cost", costOf(world, chest)}};
    if (costOf(world, chest) < chest.cost) card.update({{"cost_before", chest.cost}, {"discount", chestDiscount}});
  }
  if (hasBonus(world)) special["offer_expires_in"] = endOfDay(world);
  special["crosspromo"] = {{"claimed", promoCredits * claimedCodes(user)}, {"total", promoCredits * otherGames.size()}};
  all.push_back(special);
  tabs.push_back("special");
  return {{"sections", all}, {"tabs", tabs}, {"selected_section", "credits"}};
}

Json claimTimedOffer(World& world, Json& user, const Request& request) {
  const auto chest = std::ranges::find(chests, request["type"], [](const Chest& one) { return QString(one.name); });
  if (chest == chests.end() || !isAvailable(world, user, *chest)) throw Error{"offer_over"};
  charge(user, costOf(world, *chest));
  user["chests"][chest->name] = world.round() + chest->rounds;
  Json rewards = Json::array({{{"type", "cash"}, {"amount", chest->cash}}});
  if (chest->credits > 0) rewards.push_back({{"type", "credits"}, {"amount", chest->credits}});
  for (const Json& row : rewards) reward(world, user, row);
  return {{"rewards", rewards}, {"rarity", chest->rarity}};
}

/// The bank helps once a match day for nothing, then for more and more credits, until it closes. On some days it costs
/// less, on others it gives more.
struct CashInjection {
  static constexpr int mostInDay = 5, costEach = 20, priceOff = 25, extra = 50;  // the last two in per cent

  CashInjection(const World& world, const Json& user)
      : day(world.round() / Rules::roundsInDay),
        bought(user.value("cash_day", -1) == day ? user["cash_bought"].get<int>() : 0) {}

  int day, bought;
  bool isOver() const { return bought == mostInDay; }
  bool isCheaper() const { return day % 4 == 0 && bought > 0; }
  bool bringsMore() const { return day % 4 == 3; }
  qint64 cash() const { return 1'000'000; }
  int cost() const { return isOver() ? -1 : costEach * bought; }
};

Json getCashBuy(World& world, Json& user, const Request&) {
  const CashInjection bank(world, user);
  Json data{{"cash", bank.cash()}, {"cost", bank.cost()}, {"resets_int", endOfDay(world)}};
  if (bank.isCheaper()) data["offer"] = {{"type", "cash_price"}, {"price_off", bank.priceOff}};
  if (bank.bringsMore()) data["offer"] = {{"type", "cash_extra"}, {"percent_extra", bank.extra}};
  if (data.contains("offer")) data["offer"]["expires_in"] = endOfDay(world);
  return data;
}

Json buyCash(World& world, Json& user, const Request&) {
  const CashInjection bank(world, user);
  if (bank.isOver()) throw Error{"bank_closed"};
  charge(user, bank.isCheaper() ? bank.cost() * (100 - bank.priceOff) / 100 : bank.cost());
  pay(world.clubOf(user), CashInjections, bank.bringsMore() ? bank.cash() * (100 + bank.extra) / 100 : bank.cash());
  user["cash_bought"] = bank.bought + 1;
  user["cash_day"] = bank.day;
  ++world.clubOf(user).deeds["sheik"];
  return {{"success", true}};
}

/// What such a game would show its players.
std::string promoCode(const std::string& game) {
  std::string code = game + "-2025";
  for (char& letter : code) letter = char(std::toupper(letter));
  return code;
}

std::string gameIn(const Request& request) {
  const auto game = std::ranges::find(otherGames, request["game"]);
  if (game == otherGames.end()) throw Error{"invalid_request"};
  return *game;
}

Json getPromoGames(World&, Json& user, const Request&) {
  Json games = Json::object(), codes = Json::object();
  const Json promos = user.value("promos", Json::object());
  for (const std::string game : otherGames) {
    games[game] = {{"claimed", promos.contains(game)}, {"reward", promoCredits}};
    if (promos.contains("for " + game))
      codes[game] = {{"code", promos["for " + game]}, {"claimed", false}, {"show", true}};
  }
  return {{"games", games}, {"promos_enabled", otherGames}, {"promo_codes", codes}};
}

Json getPromoCode(World&, Json& user, const Request& request) {
  const std::string code = "ZYK-" + user["profile"]["id"].dump();
  user["promos"]["for " + gameIn(request)] = code;
  return {{"promo", {{"code", code}}}};
}

Json claimPromo(World& world, Json& user, const Request& request) {
  const std::string game = gameIn(request);
  if (request["code"].trimmed().toUpper().toStdString() != promoCode(game)) throw Error{"invalid_code"};
  if (user["promos"].contains(game)) throw Error{"already_claimed"};
  user["promos"][game] = true;
  const Json row{{"type", "credits"}, {"amount", promoCredits}};
  reward(world, user, row);
  return {{"success", true}, {"rewards", Json::array({row})}};
}

/// A receipt of the practice store begins with what was bought.
Json validatePayment(World& world, Json& user, const Request& request) {
  const std::string receipt = request["payload"].toStdString();
  const auto isPaid = [&](const Product& product) { return receipt.starts_with(std::string(product.sku) + " "); };
  const auto product = std::ranges::find_if(products, isPaid);
  if (product == products.end()) throw Error{"invalid_receipt"};
  // One that is shown again was rewarded already; the store has yet to hear of it.
  Json purchase{{"success", true}};
  if (!user["receipts"].contains(receipt)) {
    purchase["rewards"] = deliver(world, user, *product);
    user["receipts"][receipt] = true;
    user["bought"][std::to_string(product->id)] = world.round();
    world.keepNow();
  }
  return {{"purchase", purchase}};
}

/// Where videos are offered there is always one to watch.
Json requestEngagement(World&, Json& user, const Request& request) {
  const QString point = request["decision_point"];
  if (user.is_null() || !point.startsWith("rewarded_video")) return Json::object();
  const std::string action = point == "rewarded_videos" ? "rewarded_video" : point.toStdString();
  const std::string transaction = "video-" + std::to_string(user["videos"].size());
  user["videos"][transaction] = false;
  return {{"engagement", {{"transactionID", transaction}, {"parameters", {{"action", action}}}}}};
}

Json claimEngagement(World&, Json& user, const Request& request) {
  const std::string transaction = request["transaction_id"].toStdString();
  if (user.is_null() || !user["videos"].contains(transaction) || user["videos"][transaction] == true) {
    throw Error{"nothing_to_claim"};
  }
  user["videos"][transaction] = true;
  pay(user["credits"], 5);
  return {{"rewards", {{{"type", "credits"}, {"amount", 5}}}}, {"rarity", 0}};
}

}  // namespace

Endpoints shopEndpoints() {
  return {{"shop/get-skus", skus},
          {"shop/get-shop", getShop},
          {"shop/claim-timed-offer", claimTimedOffer},
          {"club/get-cash-buy", getCashBuy},
          {"club/buy-cash", buyCash},
          {"user/get-promo-games", getPromoGames},
          {"user/get-promo-code", getPromoCode},
          {"user/claim-promo", claimPromo},
          {"shop/validate-payment", validatePayment},
          {"delta-dna/request-engagement", requestEngagement},
          {"delta-dna/claim-engagement", claimEngagement}};
}
