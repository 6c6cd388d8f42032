// What is sold. A receipt is rewarded once, however often it is shown.

#include "practice_server/calls/Forms.h"

namespace {

struct Product {
  int id;
  const char *sku, *section, *picture;
  int credits;
  qint64 cash;
};
constexpr int starterPack = 14;
constexpr std::array products{Product{1, "credits_100", "credits", "credits_1.png", 100, 0},
                              Product{2, "credits_500", "credits", "credits_2.png", 500, 0},
                              Product{starterPack, "starter_pack", "first", "starter.png", 150, 2'000'000}};

Json skus(World&, Json&, const Request&) {
  Json all = Json::array();
  for (const Product& product : products) all.push_back(product.sku);
  return {{"skus", all}};
}

Json productCard(const Product& product, const Json& user) {
  Json card{{"id", product.id},
            {"can_buy", product.id != starterPack || !user["profile"].contains("starter_pack_purchased")},
            {"sku", product.sku},
            {"section", product.section},
            {"image", product.picture},
            {"value", Json::array({{{"type", "credits"}, {"amount", product.credits}}})}};
  if (product.cash > 0) card["value"].push_back({{"type", "cash"}, {"amount", product.cash}});
  return card;
}

// What one can open now and then.
struct Chest {
  const char* name;
  int cost, rarity, credits;
  qint64 cash;
  int rounds;  // until the next one
};
constexpr std::array chests{Chest{"gift1", 0, 1, 5, 100'000, 14 * Rules::roundsInDay},
                            Chest{"chest1", 60, 3, 0, 1'500'000, 0}, Chest{"chest2", 150, 5, 0, 4'500'000, 0}};

bool isAvailable(const World& world, const Json& user, const Chest& chest) {
  return user.value("chests", Json::object()).value(chest.name, 0) <= world.round();
}

Json getShop(World& world, Json& user, const Request&) {
  Json sections = Json::array();
  for (const char* name : {"first", "credits"}) {
    Json section{{"section", name}, {"products", Json::array()}};
    for (const Product& product : products) {
      if (std::string(product.section) == name) section["products"].push_back(productCard(product, user));
    }
    sections.push_back(section);
  }
  Json special{{"section", "special"}, {"videos", {{"available", true}}}};
  for (const Chest& chest : chests) {
    special[chest.name] = {
        {"available", isAvailable(world, user, chest)}, {"rarity", chest.rarity}, {"cost", chest.cost}};
  }
  sections.push_back(special);
  return {{"sections", sections}, {"tabs", {"first", "credits", "special"}}, {"selected_section", "credits"}};
}

Json claimTimedOffer(World& world, Json& user, const Request& request) {
  const auto chest = std::ranges::find(chests, request["type"], [](const Chest& one) { return QString(one.name); });
  if (chest == chests.end() || !isAvailable(world, user, *chest)) throw Error{"not_available"};
  charge(user, chest->cost);
  user["chests"][chest->name] = world.round() + chest->rounds;
  Json rewards = Json::array({{{"type", "cash"}, {"amount", chest->cash}}});
  if (chest->credits > 0) rewards.push_back({{"type", "credits"}, {"amount", chest->credits}});
  for (const Json& row : rewards) reward(world, user, row);
  return {{"rewards", rewards}, {"rarity", chest->rarity}};
}

/// The bank helps once a match day for nothing, and then for more and more credits.
Json cashOffer(const World& world, const Json& user) {
  const int day = world.round() / Rules::roundsInDay,
            bought = user.value("cash_day", -1) == day ? user["cash_bought"].get<int>() : 0;
  return {{"cash", 1'000'000},
          {"cost", 20 * bought},
          {"resets_int", world.startOf((day + 1) * Rules::roundsInDay) - world.now()}};
}

Json getCashBuy(World& world, Json& user, const Request&) { return cashOffer(world, user); }

Json buyCash(World& world, Json& user, const Request&) {
  const Json offer = cashOffer(world, user);
  charge(user, offer["cost"].get<qint64>());
  pay(world.clubOf(user), CashInjections, offer["cash"].get<qint64>());
  user["cash_bought"] = offer["cost"].get<int>() / 20 + 1;
  user["cash_day"] = world.round() / Rules::roundsInDay;
  ++world.clubOf(user).deeds["sheik"];
  return {{"success", true}};
}

// Other games of the house: their codes bring credits here, and this one has a code for each of them.
constexpr std::array otherGames{"zarvo", "kavelund"};
constexpr int promoCredits = 25;

/// What such a game would show its players.
std::string promoCode(const std::string& game) {
  std::string code = game + "-2025";
  for (char& letter : code) letter = char(std::toupper(letter));
  return code;
}

std::string gameIn(const Request& request) {
  const auto game = std::ranges::find(otherGames, request["game"]);
  if (game == otherGames.end()) throw Error{"unknown_game"};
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
  Json& used = user["receipts"][receipt];
  if (used.is_null()) {
    used = true;
    purchase["rewards"] = productCard(*product, user)["value"];
    for (const Json& row : purchase["rewards"]) reward(world, user, row);
    if (product->id == starterPack) user["profile"]["starter_pack_purchased"] = true;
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
