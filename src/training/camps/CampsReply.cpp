/*
 * Reads the reply about the camps and works an offer into them, so that the rest of the app finds
 * price cuts and boosts in each camp. The camps are filled first and the offer is applied last,
 * since filling them replaces whole camps.
 */
#include "training/camps/CampsReply.h"

#include <algorithm>

#include "core/util/DateAndTimeHelper.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

struct Offer {
  QString type;
  qint64 expiresIn = 0;
  std::map<QString, int> priceOff, boost;  // by the number of the camp
  std::vector<CampsReply::Balls> bonusBalls;
};

void read(const Json& json, Offer& offer) {
  const Members member(json);
  member("type", offer.type);
  member("expires_in", offer.expiresIn);
  member.filled("price_off", offer.priceOff);
  member.filled("ti", offer.boost);
  member.filled("bonus_values", offer.bonusBalls);
}

void applyTo(const Offer& offer, std::array<CampsReply::Camp, 3>& camps) {
  for (std::size_t i = 0; i < camps.size(); ++i) {
    // Offers name camps from "1", the array counts from 0: "2" is for camps[1]. A camp without an
    // entry gets 0, and 120 would become 100.
    const auto percent = [number = QString::number(i + 1)](const std::map<QString, int>& all) {
      const auto one = all.find(number);
      return one == all.end() ? 0 : std::clamp(one->second, 0, 100);
    };
    if (!camps[i].isOpen) continue;
    if (offer.type == "training_camp_price") camps[i].priceOff = percent(offer.priceOff);
    if (offer.type == "training_camp_ti") camps[i].boost = percent(offer.boost);
    // The list may be shorter than the camps; those beyond its end get no bonus.
    if (camps[i].boost > 0 && i < offer.bonusBalls.size()) camps[i].bonusBalls = offer.bonusBalls[i];
  }
}

}  // namespace

static void read(const Json& json, CampsReply::BonusPack& pack) {
  const Members member(json);
  member("camp_id", pack.campId);
  member("id", pack.id);
  // Fails the whole reply, so a pack that was read has a number from 1 to 3.
  if (pack.campId < 1 || pack.campId > 3) JsonUtilityFunctions::fail(json, "one of the three camps");
}

void read(const Json& json, CampsReply& reply) {
  std::array<bool, 4> isOpen{};  // the first one is the daily training
  std::array<qint64, 4> cost{};
  std::array<CampsReply::Balls, 3> balls{};
  const Members member(json), costs(json.at("cost"));
  costs("camp_open", isOpen);
  costs("camp_cost", cost);
  costs("next_season", reply.nextSeason);
  member("training_values", balls);
  for (std::size_t i = 0; i < reply.camps.size(); ++i) {
    reply.camps[i] = {.isOpen = isOpen[i + 1], .price = cost[i + 1], .balls = balls[i]};
  }
  member.filled("bonus_pack", reply.bonusPack);
  const bool isAnyOpen = std::ranges::any_of(reply.camps, &CampsReply::Camp::isOpen);
  // The bonus pack must be read before this. With one, or with all camps closed, the offer is
  // ignored and offerExpiresIn stays 0.
  if (Offer offer; isAnyOpen && !reply.bonusPack && member.filled("offer", offer)) {
    reply.offerExpiresIn = offer.expiresIn;
    applyTo(offer, reply.camps);
  }
}

void CampsReply::endOffer() {
  offerExpiresIn = 0;
  for (Camp& camp : camps) {
    camp.priceOff = camp.boost = 0;
    camp.bonusBalls = {};
  }
}

QString campsOpenIn(qint64 seconds) {
  constexpr qint64 day = 24 * 3600;
  // 172800 seconds are told as 2 days, 172799 in hours.
  if (seconds >= 2 * day)
    return text("Players/Training/ReOpens_inXdays").replace("[days]", QString::number(seconds / day));
  const QString soon = text("Players/Training/ReOpens_soon");
  return seconds > 0 ? LocalizeHelper::Labelled(soon, DateAndTimeHelper::SecondsToHours(seconds)) : soon;
}
