/*
 * Reads the login present and notes which of its optional parts were sent.
 */
#include "records/Gift.h"

#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {

Gift Gift::GiftFromToken(const Json& json) {
  Gift gift;
  const bool isKnown = readAsFarAsPossible("Construct gift error", [&] {
    const Members member(json);
    member("type", gift.type);
    gift.hasCountdown = member("countdown", gift.timeLeft);
    gift.hasDays = member("days", gift.day);
  });
  // A half-read gift is dropped whole; its replacement has 1000 seconds left and neither flag set.
  return isKnown ? gift : Gift{.timeLeft = 1000};
}

}  // namespace Zarvo
