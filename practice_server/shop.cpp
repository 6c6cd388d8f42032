// What is sold. A receipt is rewarded once, however often it is shown.

#include "practice_server/Router.h"

namespace {

Json skus(World&, Json&, const Request&) { return {{"skus", {"credits_100", "credits_500", "starter_pack"}}}; }

Json validatePayment(World&, Json& user, const Request& request) {
  const std::string receipt = request["payload"].toStdString();
  if (receipt.empty()) throw Error{"invalid_receipt"};
  Json& used = user["receipts"][receipt];
  const bool isFirst = used.is_null();
  used = true;
  if (isFirst) user["credits"] = user["credits"].get<int>() + 100;
  return {{"purchase", {{"success", isFirst}, {"rewards", {{{"type", "credits"}, {"amount", 100}}}}}}};
}

}  // namespace

Endpoints shopEndpoints() { return {{"shop/get-skus", skus}, {"shop/validate-payment", validatePayment}}; }
