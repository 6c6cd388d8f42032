// Videos that are watched for credits.

#include "practice_server/calls/Forms.h"

namespace {

/// Where videos are offered there is always one to watch.
Json requestEngagement(World&, User& user, const Request& request) {
  const QString point = request["decision_point"];
  // An empty object, not an error, is the answer when there is nothing to offer.
  if (!user.isKnown() || !point.startsWith("rewarded_video")) return Json::object();
  const std::string action = point == "rewarded_videos" ? "rewarded_video" : point.toStdString();
  // Numbered by the videos so far, from video-0 on. The ids stay unique only as long as old
  // entries are kept.
  const std::string transaction = "video-" + std::to_string(user.shop.videos.size());
  // False means offered and not yet claimed; claimEngagement turns it to true.
  user.shop.videos[transaction] = false;
  return {{"engagement", {{"transactionID", transaction}, {"parameters", {{"action", action}}}}}};
}

Json claimEngagement(World&, User& user, const Request& request) {
  const std::string transaction = request["transaction_id"].toStdString();
  // The test for presence has to come first, since the index operator would add an unknown id.
  if (!user.isKnown() || !user.shop.videos.contains(transaction) || user.shop.videos[transaction]) {
    throw Error{"nothing_to_claim"};
  }
  user.shop.videos[transaction] = true;
  user.credits += 5;
  // The amount repeats the credits added above, so both have to change together.
  return {{"rewards", {{{"type", "credits"}, {"amount", 5}}}}, {"rarity", 0}};
}

}  // namespace

Endpoints videoEndpoints() {
  return {{"delta-dna/request-engagement", requestEngagement}, {"delta-dna/claim-engagement", claimEngagement}};
}
