#include "players/card/TrainingOffer.h"

#include "core/util/SpriteHelper.h"
#include "platform/motion/FrameLoop.h"

QString TrainingOffer::gain() const {
  return QStringLiteral("%1%2 <sprite=31> %3").arg(SpriteHelper::TRAINING_POINTS).arg(tiBefore).arg(tiAfter);
}

void read(const Json& json, TrainingOffer& offer) {
  const Members member(json);
  member("type", offer.type);
  member("price_off", offer.discount);
  if (Json ti; member.filled("ti", ti)) {
    const Members value(ti);
    value("before", offer.tiBefore);
    value("after", offer.tiAfter);
  }
  qint64 expiresIn = 0;
  member("expires_in", expiresIn);
  offer.endsAt = gameClock().unixTime() + expiresIn;
}
