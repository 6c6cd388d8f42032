// Videos that are watched for credits.

#include "practice_server/calls/Forms.h"

namespace {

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

Endpoints videoEndpoints() {
  return {{"delta-dna/request-engagement", requestEngagement}, {"delta-dna/claim-engagement", claimEngagement}};
}
