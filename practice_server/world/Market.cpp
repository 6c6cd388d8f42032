/*
 * Runs the transfer list. A player is on it while listedUntil lies ahead, and Offer computes his
 * price anew for each buyer and moment. sell finds a buyer at once, trade lets clubs without a
 * manager offer and buy, and both end in transfer. That moves player and money without checking
 * cash or squad sizes, so its callers have to do so first.
 */
#include "practice_server/world/Market.h"

#include "practice_server/world/History.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/Squads.h"

namespace Market {
namespace {

// This and maySell refuse managed clubs. A buyer ends up with at most squadSize + 4 players, a
// seller keeps at least smallestSquad + 2.
bool mayBuy(const Club& club, qint64 price) {
  return !club.isManaged && int(club.squad.size()) < Rules::squadSize + 4 && club.cash >= price;
}

bool maySell(const Club& club) { return !club.isManaged && int(club.squad.size()) > Rules::smallestSquad + 2; }

/// How far a player's quality lies from that of the club's league.
int distance(const Club& club, int quality) { return std::abs(Rules::strengthOf(club.league) - quality); }

/// A player who is much better than the buyer's league costs more.
qint64 priceFor(const World& world, const Player& player, const Club& buyer) {
  constexpr int welcome = 4;
  // The first 4 points of a lead are free: 7 is passed on as 3.
  const int lead = Rules::leadOver(buyer.league, skillSumOf(player).best());
  return qint64(double(priceOf(world, player)) * Rules::reluctance(lead - welcome));
}

/// Whether the board's money is for this player. Others pay so little for him that nobody gets rich by selling him.
bool isPromised(const World& world, const Player& player, const Club& buyer) {
  const int age = ageOf(world, player);
  if (!buyer.isPromisedMidfielder || age < Rules::midfielderYoungest || age > Rules::midfielderOldest) return false;
  const SkillSum skill = skillSumOf(player);
  return skill.midfield == skill.best() && skill.midfield >= Rules::midfielderSkill &&
         priceOf(world, player) * Rules::salePrice / 100 <= Rules::midfielderWorth;
}

/// A price falls by whole coins every second: the client counts along, so that the user pays what he sees.
struct Offer {
  // The time left is held between 0 and the whole period, so once that is over the price stays at
  // last.
  Offer(const World& world, const Player& player, const Club& buyer)
      : whole(qint64(Rules::roundsOnList) * world.roundLength()),
        left(std::clamp<qint64>(world.startOf(player.listedUntil) - world.now(), 0, whole)) {
    const int discount = buyer.boost(SportingDirector) + buyer.boost(Rules::TransferPrices);
    market = priceFor(world, player, buyer);
    const qint64 value = market * (100 - discount) / 100;
    last = value * Rules::lastPrice / 100;
    // Division drops the fraction of a coin. If 4000 coins were to go in 3600 seconds, the price
    // would fall by 1 a second and so start only 3600 above last, not 4000.
    drop = value * (Rules::firstPrice - Rules::lastPrice) / 100 / whole;
    if (!isPromised(world, player, buyer)) return;
    market = last = Rules::midfielderPrice;
    drop = 0;
  }
  qint64 price() const { return last + drop * left; }

  // The order matters: members are initialised as declared, and left is clamped to whole.
  qint64 whole, left;  // seconds on the list
  qint64 market = 0, last = 0, drop = 0;
};

}  // namespace

void offer(World& world, Player& player) { player.listedUntil = world.round() + Rules::roundsOnList; }

void offerPromised(World& world, const Club& buyer) {
  if (!buyer.isPromisedMidfielder) return;
  int missing = Rules::midfieldersOffered;
  std::vector<Player*> others;
  for (Club& club : world.clubs()) {
    for (Player& player : club.squad) {
      if (&club == &buyer || !isPromised(world, player, buyer)) continue;
      if (isForSale(world, club, player))
        --missing;
      else if (maySell(club))
        others.push_back(&player);
    }
  }
  // If 3 are wanted and 1 is for sale already, the first 2 of the others are listed; if there are
  // enough, none is.
  for (Player* player : others) {
    if (missing-- > 0) offer(world, *player);
  }
}

bool isForSale(const World& world, const Club& club, const Player& player) {
  return player.listedUntil > world.round() && !isLastKeeper(club, player);
}

qint64 askingPrice(const World& world, const Player& player, const Club& buyer) {
  return Offer(world, player, buyer).price();
}

Json listing(const World& world, const Player& player, const Club& buyer) {
  const Offer offer(world, player, buyer);
  return {{"price", offer.price()},
          {"initial_price", offer.last + offer.drop * offer.whole},
          {"expiry", world.startOf(player.listedUntil)},
          {"time_left", offer.left},
          {"time_on_list", offer.whole - offer.left},
          {"max_time_on_list", offer.whole},
          {"market_price", offer.market},
          {"min_price", offer.last},
          {"drop_per_second", offer.drop}};
}

bool sell(World& world, Club& from, qint64 id) {
  const Player& player = *std::ranges::find(from.squad, id, &Player::id);
  const qint64 price = salePriceOf(world, player);
  const int quality = skillSumOf(player).best();
  Club* buyer = nullptr;
  for (Club& club : world.clubs()) {
    // The club whose league is nearest to the player's quality gets him, the first one among
    // equals. He goes for the sale price, not the asking price. If no club may buy, nothing
    // changes and the result is false.
    const bool isBetter = !buyer || distance(club, quality) < distance(*buyer, quality);
    if (mayBuy(club, price) && isBetter) buyer = &club;
  }
  if (buyer) transfer(world, from, id, *buyer, price);
  return buyer;
}

Club* sellerOf(World& world, qint64 id) {
  for (Club& club : world.clubs()) {
    const auto player = std::ranges::find(club.squad, id, &Player::id);
    if (player != club.squad.end()) return isForSale(world, club, *player) ? &club : nullptr;
  }
  return nullptr;
}

void transfer(World& world, Club& from, qint64 id, Club& to, qint64 price) {
  const auto player = std::ranges::find(from.squad, id, &Player::id);
  // One such player uses up the promise. This has to be asked before he is moved out of the squad.
  if (isPromised(world, *player, to)) to.isPromisedMidfielder = false;
  History::remember(world, from, *player);
  const std::string place = std::exchange(player->position, noPlace);
  player->listedUntil = 0;
  player->hasMadeName = true;
  changeClub(*player, from, to);
  join(world, to, std::move(*player));
  // join has been given his contents; what is left goes here. The iterator is invalid from now on,
  // so the lines below use the id.
  from.squad.erase(player);
  if (!from.isManaged) findKeeper(world, from);
  fillPlace(world, from, place);
  pay(to, TransferOut, -price);
  pay(from, TransferIn, price);
  Inbox::fromStaff(world, to, Inbox::News::Signed, id);
  world.transfers().push_back({id, from.id(), to.id(), price, world.now()});
}

void trade(World& world) {
  Dice& dice = world.dice();
  for (Club& club : world.clubs()) {
    // The same player may be drawn twice, and then fewer are listed.
    for (int i = 0; i < Rules::offersInRound && maySell(club); ++i) offer(world, dice.oneOf(club.squad));
  }
  for (int i = 0; i < Rules::tradesInRound; ++i) {
    Club &seller = dice.oneOf(world.clubs()), &buyer = dice.oneOf(world.clubs());
    if (&seller == &buyer) continue;
    for (Player& player : seller.squad) {
      const qint64 price = askingPrice(world, player, buyer);
      // His quality may lie at most 5 from the strength of the buyer's league.
      const bool isUseful = distance(buyer, skillSumOf(player).best()) < 6;
      if (!isForSale(world, seller, player) || !isUseful || !maySell(seller) || !mayBuy(buyer, price)) continue;
      transfer(world, seller, player.id, buyer, price);
      // transfer has erased a player from the squad that this loop runs over, so it must not go
      // on.
      break;
    }
  }
}

}  // namespace Market
