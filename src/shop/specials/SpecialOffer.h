#pragma once

#include "core/util/Json.h"

/// What is had without real money: the gift, a chest for credits, a film, tasks, or the codes of other games.
struct SpecialOffer {
  QString key;  // "gift1", "chest1", "chest2", "videos", "offerwall" or "crosspromo"
  bool isAvailable = false;
  int rarity = 0;  // of a chest: common 1 to mythical 7
  qint64 cost = 0;
  QString costBefore;
  QString discount;      // percent
  QString valueSticker;  // how many times its price it is worth
  qint64 claimed = 0;    // credits that the codes have brought
  qint64 total = 500;    // and can bring in all

  bool operator==(const SpecialOffer&) const = default;
};

/// In the order of the section; what this client doesn't know is left out.
std::vector<SpecialOffer> specialOffersIn(const Json& section);
