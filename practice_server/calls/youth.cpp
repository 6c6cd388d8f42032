// The youth academy: each search brings three young players.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Squads.h"

namespace {

constexpr std::size_t playersFound = 3;
constexpr int firstTalents = 4;  // from here on somebody is a wonder kid

/// Each kind can be used once a day. As long as he doesn't, it gets cheaper, down to half of its price.
struct Search {
  int type, price, drop, goodwill;
  std::array<int, 2> chances;  // per cent: that a player is good, and that there is a wonder kid among them
};
constexpr std::array searches{Search{0, 0, 0, 5, {22, 2}}, Search{1, 15, 1, 8, {38, 6}}, Search{2, 45, 3, 15, {55, 14}},
                              Search{3, 120, 8, 25, {68, 24}}, Search{4, 300, 20, 50, {86, 45}}};

/// Only places where a player is best in what was searched for: many a winger attacks better than he plays midfield.
struct Filter {
  const char *wish, *places;
};
constexpr std::array positions{Filter{"g", "gk"}, Filter{"d", "dcl dcr"}, Filter{"m", "mcl mcr"},
                               Filter{"a", "fc fcl fcr"}};
constexpr std::array styles{"tec", "phy", "com"};  // in the order of characters
constexpr double oneWish = 1.1, twoWishes = 1.2;   // what they do to the price

constexpr int goodwillNeeded = 50, goodwillRarity = 5;

int dayOf(int round) { return round / Rules::roundsInDay; }

/// Two days of six have something special.
enum class Offer { None, Price, Potential };
constexpr int priceOff = 20, morePotential = 50;  // per cent
Offer offerOn(int day) { return day % 6 == 4 ? Offer::Price : day % 6 == 1 ? Offer::Potential : Offer::None; }

bool hasSearched(const User& user) { return user.youth.searches.has_value(); }

/// What he has not used yet gets cheaper, too, from the day on which he first sees it.
void waitForUse(const World& world, User& user) {
  if (!hasSearched(user)) return;
  for (const Search& search : searches) {
    user.youth.searches->emplace(std::to_string(search.type), world.round() - Rules::roundsInDay);
  }
}

/// The round in which a kind was used, or none.
std::optional<int> lastUse(const User& user, const Search& search) {
  if (!hasSearched(user)) return {};
  const auto found = user.youth.searches->find(std::to_string(search.type));
  return found == user.youth.searches->end() ? std::nullopt : std::optional(found->second);
}

qint64 restOf(const World& world, const User& user, const Search& search) {
  const auto used = lastUse(user, search);
  if (!used || dayOf(*used) < world.day()) return 0;
  return world.endOfDay() - world.now();
}

int priceOf(const World& world, const User& user, const Search& search) {
  const int days = world.day() - dayOf(lastUse(user, search).value_or(world.round()));
  return std::max(search.price / 2, search.price - search.drop * std::max(0, days - 1));
}

/// With the shares of the coach and of friends, before any offer.
std::array<double, 2> chancesOf(const Club& club, const Search& search) {
  const double share = 100 + club.boost(YouthCoach) + club.boost(Rules::YouthPotential) / 2.0;
  return {std::min(100.0, search.chances[0] * share / 100), std::min(100.0, search.chances[1] * share / 100)};
}

Json getYouth(World& world, User& user, const Request&) {
  waitForUse(world, user);
  Json all = Json::array();
  qint64 nextIn = 0;
  for (const Search& search : searches) {
    const qint64 rest = restOf(world, user, search);
    const int price = priceOf(world, user, search);
    const auto [good, wonder] = chancesOf(world.clubOf(user), search);
    all.push_back({{"drop", price > search.price / 2 ? search.drop : 0},
                   {"type", search.type},
                   {"cost", price},
                   {"available", rest == 0},
                   {"chances", {int(good), int(wonder)}}});
    if (rest > 0) all.back()["free_in"] = rest;
    nextIn = std::max(nextIn, rest);
  }
  const int goodwill = user.youth.goodwill;
  Json reply{{"is_first_pull", !hasSearched(user)},
             {"time_to_midnight", nextIn},
             {"pulls", all},
             {"cost_multiplier_pos_or_style", oneWish},
             {"cost_multiplier_pos_and_style", twoWishes},
             {"goodwill",
              {{"points", std::min(goodwill, goodwillNeeded)},
               {"points_max", goodwillNeeded},
               {"reward_rarity", goodwillRarity},
               {"claimable", goodwill >= goodwillNeeded}}}};
  if (const Json offer = searchOffer(world, user); !offer.is_null()) reply["offer"] = offer;
  return reply;
}

/// What the client shows: an offer counts instead of what the wishes cost.
int priceToPay(const World& world, const User& user, const Search& search, int wishes) {
  const int price = priceOf(world, user, search);
  if (offerOn(world.day()) == Offer::Price) return price * (100 - priceOff) / 100;
  return int(price * (wishes == 2 ? twoWishes : wishes == 1 ? oneWish : 1) + 1e-6);
}

std::array<int, playersFound> drawTalents(Dice& dice, std::array<double, 2> chances) {
  std::array<int, playersFound> talents{};
  for (int& talent : talents) {
    if (dice.happens(chances[0] / 100.0)) talent = dice.pick(1, firstTalents - 1);
  }
  if (dice.happens(chances[1] / 100.0)) {
    const int luck = dice.pick(1, 10);
    dice.oneOf(talents) = luck <= 6 ? firstTalents : luck <= 9 ? firstTalents + 1 : Rules::greatestTalent;
  }
  return talents;
}

std::string placeFor(Dice& dice, const QString& wish) {
  const auto found = std::ranges::find(positions, wish, &Filter::wish);
  const Filter& position = found == positions.end() ? dice.oneOf(positions) : *found;
  const QStringList places = QString(position.places).split(' ');
  return dice.oneOf(places).toStdString();
}

Player makeYoungster(World& world, const Club& club, int talent, const Request& request) {
  const auto style = std::ranges::find(styles, request["style"]);
  const int quality = Rules::strengthOf(club.league) - Rules::youthLacks + 3 * talent + world.dice().pick(-3, 3);
  Player player = makePlayer(world, placeFor(world.dice(), request["position"]), quality, Rules::youthAge);
  while (style != styles.end() && typeOf(player) % 3 != style - styles.begin()) player.id = world.newId();
  player.more = {{"training_type", "homegrown"}, {"talent", talent}};
  return player;
}

Json pullYouth(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const auto search = std::ranges::find(searches, request["youth_type"].toInt(), &Search::type);
  if (search == searches.end()) throw Error{"invalid_request"};
  const int excess = int(club.squad.size() + playersFound) - Rules::largestSquad;
  if (excess > 0) throw Error{"max_squad_size_exceeded", {{"count", excess}}};
  if (restOf(world, user, *search) > 0) throw Error{"search_not_ready"};
  expectSameOffer(world, request);
  charge(user, priceToPay(world, user, *search, !request["position"].isEmpty() + !request["style"].isEmpty()));
  std::array<double, 2> chances = chancesOf(club, *search);
  if (hasSearched(user)) {
    (*user.youth.searches)[std::to_string(search->type)] = world.round();
  } else {  // a present, with a star in it
    user.youth.searches.emplace();
    chances = {100, 100};
  }
  if (search->price > 0 && offerOn(world.day()) == Offer::Potential) {
    for (double& chance : chances) chance = std::min(100.0, chance * (100 + morePotential) / 100);
  }
  Json cards = Json::array();
  for (const int talent : drawTalents(world.dice(), chances)) {
    cards.push_back(playerCard(world, club, join(world, club, makeYoungster(world, club, talent, request))));
    club.deeds["youth_finds"] += cards.back()["rarity"] > 0;
  }
  user.youth.goodwill += search->goodwill;
  ++club.deeds["youth_bias"];
  return {{"players", cards}, {"goodwill_added", search->goodwill}};
}

Json claimGoodwill(World& world, User& user, const Request&) {
  if (user.youth.goodwill < goodwillNeeded) throw Error{"nothing_to_claim"};
  // Less than another meter: a claim that is sent again must find nothing.
  user.youth.goodwill = std::min(user.youth.goodwill - goodwillNeeded, goodwillNeeded - 1);
  const Json rewards{{{"type", "credits"}, {"amount", 20}}, {{"type", "cash"}, {"amount", 500'000}}};
  for (const Json& row : rewards) reward(world, user, row);
  return {{"rewards", rewards}, {"rarity", goodwillRarity}};
}

}  // namespace

Json searchOffer(const World& world, const User& user) {
  const Offer offer = offerOn(world.day());
  const auto isOnSale = [&](const Search& search) { return search.price > 0 && restOf(world, user, search) == 0; };
  // The first search is a present, and stands alone.
  if (offer == Offer::None || !hasSearched(user) || std::ranges::none_of(searches, isOnSale)) return {};
  const bool isPrice = offer == Offer::Price;
  Json shares{0};  // the free search has none
  while (shares.size() < searches.size()) shares.push_back(isPrice ? priceOff : morePotential);
  return {{"type", isPrice ? "youth_price" : "youth_pot"},
          {isPrice ? "price_off" : "potential", shares},
          {"expires_in", world.endOfDay() - world.now()}};
}

bool hasFreeSearch(const World& world, const User& user) {
  return hasSearched(user) && restOf(world, user, searches.front()) == 0;
}

Endpoints youthEndpoints() {
  return {{"player/get-youth", getYouth},
          {"player/pull-youth2", pullYouth},
          {"player/claim-youth-goodwill", claimGoodwill}};
}
