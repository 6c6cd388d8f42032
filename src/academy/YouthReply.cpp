/*
 * Turns the academy's JSON reply into a YouthReply and works out prices and chances from it.
 * youthReplyFrom reads the pulls first, then lets a running offer write its percentages into them.
 * The base cost and chances stay as they were read; priceOf and raisedChance apply the percentages
 * on each call, so endOffer can undo an offer by zeroing them. A separate read takes in the
 * players that a search has found.
 */
#include "academy/YouthReply.h"

#include <cmath>

#include "core/util/prices.h"

namespace {

constexpr std::size_t mostPulls = 7;

struct Offer {
  QString type;
  qint64 expiresIn = 0;
  std::vector<int> priceOff, potential;  // per cent, by the type of the pull
};

void read(const Json& json, Offer& offer) {
  const Members member(json);
  member("type", offer.type);
  member("expires_in", offer.expiresIn);
  member("price_off", offer.priceOff);
  member("potential", offer.potential);
}

void apply(const Offer& offer, YouthReply& reply) {
  reply.offerExpiresIn = offer.expiresIn;
  reply.isPriceOffer = offer.type == "youth_price";
  const auto shareFor = [](const std::vector<int>& all, const YouthReply::Pull& pull) {
    // A type that is negative or beyond the end of the list gets 0, so a short list leaves the
    // later types without an offer.
    const bool isThere = pull.type >= 0 && pull.type < int(all.size());
    return isThere ? std::max(0, all[std::size_t(pull.type)]) : 0;
  };
  for (YouthReply::Pull& pull : reply.pulls) {
    // The cap at 100 keeps priceOf from going below zero.
    if (reply.isPriceOffer) pull.priceOff = std::min(100, shareFor(offer.priceOff, pull));
    if (offer.type == "youth_pot") pull.morePotential = shareFor(offer.potential, pull);
  }
}

}  // namespace

static void read(const Json& json, YouthReply::Pull& pull) {
  const Members member(json);
  member("type", pull.type);
  member("cost", pull.cost);
  member("drop", pull.drop);
  member("available", pull.isAvailable);
  member("free_in", pull.freeIn);
  member("chances", pull.chances);
}

static void read(const Json& json, YouthReply::Goodwill& goodwill) {
  const Members member(json);
  member("points", goodwill.points);
  member("points_max", goodwill.pointsMax);
  member("reward_rarity", goodwill.rewardRarity);
  member("claimable", goodwill.isClaimable);
}

YouthReply youthReplyFrom(const Json& json) {
  using JsonUtilityFunctions::CheckIfJTokenExists;
  YouthReply reply;
  reply.isSeasonUpdate = CheckIfJTokenExists(json, "error") || !CheckIfJTokenExists(json, "data");
  if (reply.isSeasonUpdate) return reply;
  const Json& data = json.at("data");
  const Members member(data);
  member("season_update", reply.isSeasonUpdate);
  if (reply.isSeasonUpdate) return reply;
  member("is_first_pull", reply.isFirstPull);
  member("time_to_midnight", reply.timeToMidnight);

  Json pulls = Json::array();
  member("pulls", pulls);
  // Cut before the loop, so shownFirst stays below mostPulls too.
  if (pulls.size() > mostPulls) pulls.erase(pulls.begin() + mostPulls, pulls.end());
  for (const Json& pull : pulls) {
    reply.pulls.emplace_back();
    read(pull, reply.pulls.back());
    bool isShownFirst = false;
    Members{pull}("show_first", isShownFirst);
    // If several pulls are flagged, the last one wins; with none it stays 0.
    if (isShownFirst) reply.shownFirst = reply.pulls.size() - 1;
  }
  // An empty list counts as a season update too, unless the first pull is still to come.
  reply.isSeasonUpdate = reply.pulls.empty() && !reply.isFirstPull;
  member("goodwill", reply.goodwill);  // the last search of a day may have filled it
  if (!reply.canChoose()) return reply;
  member("cost_multiplier_pos_or_style", reply.priceFactors[1]);
  member("cost_multiplier_pos_and_style", reply.priceFactors[2]);
  // Must follow the loop above, since apply writes into the pulls already read.
  if (Offer offer; member.filled("offer", offer) && offer.expiresIn > 0) apply(offer, reply);
  return reply;
}

double YouthReply::Pull::raisedChance(std::size_t which) const {
  // With morePotential 50, a chance of 40 becomes 60, and one of 80 stops at 100 instead of 120.
  return std::min(100.0, chances[which] * (100 + morePotential) / 100);
}

bool YouthReply::canChoose() const { return !isFirstPull && std::ranges::any_of(pulls, &Pull::isAvailable); }

void YouthReply::endOffer() {
  offerExpiresIn = 0;
  isPriceOffer = false;
  for (Pull& pull : pulls) pull.priceOff = pull.morePotential = 0;
}

qint64 YouthReply::priceOf(const Pull& pull, int wishes) const {
  constexpr double rounding = 1e-6;  // as a double, 90 times 1.1 is a little less than 99
  if (pull.isFree()) return 0;
  // wishes is an unchecked index and must be 0, 1 or 2. A cost of 90 with 25 off in a price offer
  // gives 67.5, which is floored to 67.
  const double factor = priceFactorsNow()[std::size_t(wishes)] * (100 - pull.priceOff) / 100;
  return wholeNumber(std::floor(pull.cost * factor + rounding));
}

void read(const Json& json, FoundPlayers& found) {
  const Members member(json);
  // Without the key, players stays unset, which differs from an empty list, and goodwill is not
  // read either.
  if (!json.contains("players")) return;
  Json players = Json::array();
  member("players", players);
  found.players = Zarvo::Player::PlayersFromToken(players);
  member("goodwill_added", found.goodwill);
}
