#include "shop/specials/SpecialOffer.h"

#include "records/ReadAsFarAsPossible.h"

static void read(const Json& json, SpecialOffer& offer) {
  const Members member(json);
  member("available", offer.isAvailable);
  member("rarity", offer.rarity);
  member("cost", offer.cost);
  member("cost_before", offer.costBefore);
  member("discount", offer.discount);
  member("value_times_sticker", offer.valueSticker);
  member("claimed", offer.claimed);
  member("total", offer.total);
}

std::vector<SpecialOffer> specialOffersIn(const Json& section) {
  static constexpr std::array known{"videos", "offerwall", "gift1", "chest1", "chest2", "crosspromo"};
  std::vector<SpecialOffer> offers;
  for (const auto& [key, package] : section.items()) {
    if (std::ranges::find(known, key) == known.end()) continue;
    SpecialOffer offer{.key = QString::fromStdString(key)};
    if (Zarvo::readAsFarAsPossible("A special offer cannot be read:", [&] { read(package, offer); })) {
      offers.push_back(std::move(offer));
    }
  }
  return offers;
}
