// What is sold. A receipt is rewarded once, however often it is shown.

#include "practice_server/Router.h"

namespace {

Json skus(World&, Json&, const Request&) { return {{"skus", {"credits_100", "credits_500", "starter_pack"}}}; }

Json validatePayment(World&, Json& user, const Request& request) {
  const std::string receipt = request["payload"].toStdString();
  if (receipt.empty()) throw Error{"invalid_receipt"};
  // One that is shown again was rewarded already; the store has yet to hear of it.
  Json purchase{{"success", true}};
  Json& used = user["receipts"][receipt];
  if (used.is_null()) {
    used = true;
    pay(user["credits"], 100);
    purchase["rewards"] = {{{"type", "credits"}, {"amount", 100}}};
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
          {"shop/validate-payment", validatePayment},
          {"delta-dna/request-engagement", requestEngagement},
          {"delta-dna/claim-engagement", claimEngagement}};
}
