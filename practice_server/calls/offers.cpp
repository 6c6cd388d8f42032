// What the client is to offer at certain points of the game: videos for credits, the shop, a sale.

#include "practice_server/calls/Forms.h"

namespace {

Json runningSale(const World& world, const User& user) {
  const Json camp = campOffer(world, user);
  return camp.is_null() ? searchOffer(world) : camp;
}

/// Nobody is bothered in his first days, nor twice a day.
Json advice(const World& world, User& user, const QString& point) {
  const qint64 firstDays = 3 * Rules::roundsInDay * world.roundLength();
  if (point == "first_offer") return {{"action", "show_store"}, {"shop_section", "first"}};
  if (world.now() - user.profile.created < firstDays || user.shop.lastAdvice == world.day()) return {};
  Json advice;
  if (point == "league") advice = {{"action", "app_rating"}};
  if (const Json sale = runningSale(world, user); point == "manager_hub" && !sale.is_null()) {
    advice = {{"action", "bonus_offer"}, {"offer", sale}};
  }
  if (!advice.is_null()) user.shop.lastAdvice = world.day();
  return advice;
}

/// Where videos are offered there is always one to watch.
Json requestEngagement(World& world, User& user, const Request& request) {
  const QString point = request["decision_point"];
  if (!user.isKnown()) return Json::object();
  if (!point.startsWith("rewarded_video")) {
    const Json parameters = advice(world, user, point);
    return parameters.is_null() ? Json::object() : Json{{"engagement", {{"parameters", parameters}}}};
  }
  const std::string action = point == "rewarded_videos" ? "rewarded_video" : point.toStdString();
  const std::string transaction = "video-" + std::to_string(user.shop.videos.size());
  user.shop.videos[transaction] = false;
  return {{"engagement", {{"transactionID", transaction}, {"parameters", {{"action", action}}}}}};
}

Json claimEngagement(World&, User& user, const Request& request) {
  const std::string transaction = request["transaction_id"].toStdString();
  if (!user.isKnown() || !user.shop.videos.contains(transaction) || user.shop.videos[transaction]) {
    throw Error{"nothing_to_claim"};
  }
  user.shop.videos[transaction] = true;
  user.credits += 5;
  return {{"rewards", {{{"type", "credits"}, {"amount", 5}}}}, {"rarity", 0}};
}

}  // namespace

Endpoints offerEndpoints() {
  return {{"delta-dna/request-engagement", requestEngagement}, {"delta-dna/claim-engagement", claimEngagement}};
}
