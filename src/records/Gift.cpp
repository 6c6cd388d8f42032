#include "records/Gift.h"

#include "core/util/OGUtil.h"

namespace Zarvo {

Gift Gift::GiftFromToken(const Json& json) {
  try {
    Gift gift;
    const Members member(json);
    member("type", gift.type);
    gift.hasCountdown = member("countdown", gift.timeLeft);
    gift.hasDays = member("days", gift.day);
    return gift;
  } catch (const std::exception& error) {
    OGUtil::LogError("Construct gift error", error.what());
    Gift unknown;
    unknown.timeLeft = 1000;
    return unknown;
  }
}

}  // namespace Zarvo
