// New players: the search for those who are for sale, and the youth academy.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/Squads.h"

namespace {

constexpr std::size_t playersOnPage = 16;

/// Players above this don't come to a club of that league.
int highestQuality(const Club& club) { return (Rules::strengthOf(club.league) + 40) / 5 * 5; }

Json cardOnList(const World& world, const Club& club, const Player& player, const Club& buyer) {
  Json card = playerCard(world, club, player);
  card["transfer"] = Market::listing(world, player, buyer);
  card["club"] = teamInfo(club);
  return card;
}

/// Skills are to be beaten, all else is a limit that still counts.
bool isWanted(const World& world, const Player& player, const Request& request, const Club& buyer) {
  const SkillSum skill = skillSumOf(player);
  for (const auto& [field, value] : {std::pair("att_skill", skill.attack), std::pair("mid_skill", skill.midfield),
                                     std::pair("def_skill", skill.defence), std::pair("gk_skill", skill.goal)}) {
    if (request[field].toInt() > 0 && value <= request[field].toInt()) return false;
  }
  const int age = ageOf(world, player), oldest = request["max_age"].toInt();
  if (age < request["min_age"].toInt() || (oldest > 0 && age > oldest)) return false;
  if (Rules::rarity(skill.best()) < request["min_rarity"].toInt()) return false;
  const QStringList types = request["player_types"].split(',', Qt::SkipEmptyParts);
  if (!types.isEmpty() && !types.contains(QString::number(typeOf(player)))) return false;
  const qint64 price = Market::priceFor(buyer, Market::askingPrice(world, player));
  const qint64 highest = request["max_price"].toLongLong();
  return request["affordable"] == "1" ? price <= buyer.cash : highest == 0 || price <= highest;
}

/// The cheapest first.
Json searchPlayers(World& world, Json& user, const Request& request) {
  struct Offer {
    qint64 price;
    const Club* club;
    const Player* player;
  };
  const Club& own = world.clubOf(user);
  std::vector<Offer> found;
  for (const Club& club : world.clubs()) {
    if (&club == &own) continue;
    for (const Player& player : club.squad) {
      const bool isThere = Market::isForSale(world, player) && skillSumOf(player).best() < highestQuality(own);
      if (isThere && isWanted(world, player, request, own)) {
        found.push_back({Market::askingPrice(world, player), &club, &player});
      }
    }
  }
  std::ranges::stable_sort(found, {}, &Offer::price);
  Json transfers = Json::array();
  const std::size_t offset = request["offset"].toUInt();
  for (std::size_t i = offset; i < std::min(offset + playersOnPage, found.size()); ++i) {
    transfers.push_back(cardOnList(world, *found[i].club, *found[i].player, own));
  }
  return {{"transfers", transfers},  // the budget is for a day, as wages are shown
          {"maximum_budget", Rules::wageBudget(own.league) * Rules::roundsInDay},
          {"current_budget", wagesOf(own) * Rules::roundsInDay}};
}

/// Who of the own eleven is to be replaced first.
Json getTransfer(World& world, Json& user, const Request&) {
  const Club& club = world.clubOf(user);
  const Player* weakest = nullptr;
  const auto quality = [](const Player& player) { return skillSumOf(player).best(); };
  for (const Player& player : club.squad) {
    const bool starts = isOnPitch(player.position) && canPlay(world, player);
    if (starts && (!weakest || quality(player) < quality(*weakest))) weakest = &player;
  }
  Json transfers = Json::array();
  if (weakest) transfers.push_back(playerCard(world, club, *weakest));
  return {{"max_potential", highestQuality(club)}, {"transfers", transfers}};
}

struct Pull {
  int type, cost, quality;  // quality of its players against the club's own
  std::array<int, 2> chances;
};
constexpr std::array pulls{Pull{1, 0, -16, {20, 1}}, Pull{2, 15, -12, {40, 3}}, Pull{3, 40, -8, {60, 8}},
                           Pull{4, 90, -4, {80, 15}}};
constexpr int goodwillNeeded = 50, goodwillRarity = 3;

/// The free one comes back every match day.
qint64 freePullIn(const World& world, const Json& user) {
  const int next = user.value("next_free_pull", 0);
  return next > world.round() ? world.startOf(next) - world.now() : 0;
}

Json getYouth(World& world, Json& user, const Request&) {
  Json all = Json::array();
  for (const Pull& pull : pulls) {
    const qint64 wait = pull.cost == 0 ? freePullIn(world, user) : 0;
    all.push_back({{"drop", 0},
                   {"type", pull.type},
                   {"cost", pull.cost},
                   {"available", wait == 0},
                   {"free_in", wait},
                   {"chances", pull.chances}});
  }
  const int goodwill = user.value("goodwill", 0);
  return {{"time_to_midnight", freePullIn(world, user)},
          {"pulls", all},
          {"cost_multiplier_pos_or_style", 1.5},
          {"cost_multiplier_pos_and_style", 2},
          {"goodwill",
           {{"points", std::min(goodwill, goodwillNeeded)},
            {"points_max", goodwillNeeded},
            {"reward_rarity", goodwillRarity},
            {"claimable", goodwill >= goodwillNeeded}}}};
}

Json pullYouth(World& world, Json& user, const Request& request) {
  constexpr int players = 3;
  static constexpr std::array places{"gk", "dcl", "dl", "mcl", "ml", "fc"};
  Club& club = world.clubOf(user);
  const auto pull = std::ranges::find(pulls, request["youth_type"].toInt(), &Pull::type);
  if (pull == pulls.end()) throw Error{"no_such_pull"};
  const int excess = int(club.squad.size()) + players - Rules::largestSquad;
  if (excess > 0) throw Error{"max_squad_size_exceeded", {{"count", excess}}};
  if (pull->cost == 0 && freePullIn(world, user) > 0) throw Error{"not_available"};
  const int position = request["position"].toInt(), wishes = (position > 0) + (request["style"].toInt() > 0);
  charge(user, pull->cost * (wishes == 2 ? 4 : wishes == 1 ? 3 : 2) / 2);
  if (pull->cost == 0) user["next_free_pull"] = world.round() + Rules::roundsInDay;

  Json cards = Json::array();
  for (int i = 0; i < players; ++i) {
    const bool isWonder = world.dice().happens(pull->chances[1] / 100.0);
    const int quality = Rules::strengthOf(club.league) + pull->quality + world.dice().pick(-3, 3) + (isWonder ? 15 : 0);
    const std::string place =
        position > 0 ? places[std::size_t(position - 1) % places.size()] : world.dice().oneOf(places);
    club.squad.push_back(makePlayer(world, place, quality, Rules::youthAge));
    club.squad.back().more["training_type"] = "homegrown";
  }
  for (auto player = club.squad.end() - players; player != club.squad.end(); ++player) {
    cards.push_back(playerCard(world, club, *player));
    cards.back()["is_new"] = true;
  }
  const int goodwill = 2 + pull->cost / 10;
  user["goodwill"] = user.value("goodwill", 0) + goodwill;
  ++club.deeds["youth_bias"];
  return {{"players", cards}, {"goodwill_added", goodwill}};
}

Json claimGoodwill(World& world, Json& user, const Request&) {
  if (user.value("goodwill", 0) < goodwillNeeded) throw Error{"nothing_to_claim"};
  user["goodwill"] = 0;
  const Json rewards{{{"type", "credits"}, {"amount", 20}}, {{"type", "cash"}, {"amount", 500'000}}};
  for (const Json& row : rewards) reward(world, user, row);
  return {{"rewards", rewards}, {"rarity", goodwillRarity}};
}

}  // namespace

Endpoints transferEndpoints() {
  return {{"transfer/get-transfer", getTransfer},
          {"transfer/get-transfer-list", searchPlayers},
          {"player/get-youth", getYouth},
          {"player/pull-youth2", pullYouth},
          {"player/claim-youth-goodwill", claimGoodwill}};
}
