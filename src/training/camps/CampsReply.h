#pragma once

#include "core/util/Json.h"
#include "core/util/prices.h"

/// What the server tells about the three camps.
struct CampsReply {
  static constexpr auto call = "training/get-camp-cost";

  using Balls = std::array<int, 3>;  // defence, midfield, attack

  struct Camp {
    bool isOpen = false;
    qint64 price = 0;  // credits; 0 is free
    Balls balls{};
    // What an offer changes, per cent.
    int priceOff = 0;
    int boost = 0;
    Balls bonusBalls{};

    qint64 reducedPrice() const { return reduced(price, priceOff); }
  };
  /// A camp that was won, instead of the others.
  struct BonusPack {
    int campId = 1;
    qint64 id = 0;
  };

  std::array<Camp, 3> camps;
  qint64 nextSeason = 0;      // seconds until closed camps open again
  qint64 offerExpiresIn = 0;  // seconds; 0 without an offer
  std::optional<BonusPack> bonusPack;

  void endOffer();
};

/// When closed camps open, in words.
QString campsOpenIn(qint64 seconds);

void read(const Json& json, CampsReply& reply);
