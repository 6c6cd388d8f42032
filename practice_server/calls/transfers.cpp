// New players: the search for those who are for sale.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/Squads.h"

namespace {

constexpr std::size_t playersOnPage = 16;

/// Players above this don't come to a club of that league; every promotion leads further.
int highestQuality(const Club& club) { return 80 + 5 * club.league; }

Json cardOnList(const World& world, const Club& club, const Player& player, const Club& buyer) {
  Json card = playerCard(world, club, player);
  card.update(offerFor(world, player, buyer));
  card["club"] = teamInfo(club);
  return card;
}

/// A skill has to be above the wanted value; all other values are limits, which are allowed themselves.
bool isWanted(const World& world, const Player& player, const Request& request, const Club& buyer) {
  const SkillSum skill = skillSumOf(player);
  for (const auto& [field, value] : {std::pair("att_skill", skill.attack), std::pair("mid_skill", skill.midfield),
                                     std::pair("def_skill", skill.defence), std::pair("gk_skill", skill.goal)}) {
    if (request[field].toInt() > 0 && value <= request[field].toInt()) return false;
  }
  const int age = ageOf(world, player), oldest = request["max_age"].toInt();
  if (age < request["min_age"].toInt() || (oldest > 0 && age > oldest)) return false;
  if (rarityOf(player) < request["min_rarity"].toInt()) return false;
  const QStringList types = request["player_types"].split(',', Qt::SkipEmptyParts);
  if (!types.isEmpty() && !types.contains(QString::number(typeOf(player)))) return false;
  const qint64 price = Market::askingPrice(world, player, buyer);
  const qint64 highest = request["max_price"].toLongLong();
  return request["affordable"] == "1" ? price <= buyer.cash : highest == 0 || price <= highest;
}

/// The cheapest first.
Json searchPlayers(World& world, User& user, const Request& request) {
  struct Offer {
    qint64 price;
    const Club* club;
    const Player* player;
  };
  const Club& own = world.clubOf(user);
  Market::offerPromised(world, own);
  std::vector<Offer> found;
  for (const Club& club : world.clubs()) {
    if (&club == &own) continue;
    for (const Player& player : club.squad) {
      const bool isThere = Market::isForSale(world, club, player) && skillSumOf(player).best() < highestQuality(own);
      if (isThere && isWanted(world, player, request, own)) {
        found.push_back({Market::askingPrice(world, player, own), &club, &player});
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

/// Suggests the weakest player of the own eleven, who is to be replaced first.
Json getTransfer(World& world, User& user, const Request&) {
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

}  // namespace

Endpoints transferEndpoints() {
  return {{"transfer/get-transfer", getTransfer}, {"transfer/get-transfer-list", searchPlayers}};
}
