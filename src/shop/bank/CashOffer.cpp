#include "shop/bank/CashOffer.h"

#include "platform/motion/FrameLoop.h"

CashOffer::Stage CashOffer::stage() const {
  if (cost == 0 && cash > 0) return Stage::Free;
  return cost < 1 || cash < 1 ? Stage::UsedUp : Stage::Paid;
}

void read(const Json& json, CashOffer& offer) {
  const Members member(json);
  member("cash", offer.cash);
  member("cost", offer.cost);
  member("resets_int", offer.resetsIn);
  Json special;
  if (!member.filled("offer", special)) return;
  const Members part(special);
  qint64 expiresIn = 0;
  part("type", offer.offerType);
  part("price_off", offer.priceOff);
  part("percent_extra", offer.percentExtra);
  part("expires_in", expiresIn);
  offer.offerEndsAt = gameClock().unixTime() + expiresIn;
}
