#pragma once

#include "rewards/Reward.h"

/// Something that is sold for real money: what one gets, and whether one may buy it now. What it costs only the store
/// knows.
struct ShopProduct {
  struct ProductValue {
    Reward::Kind Type = Reward::Kind::None;
    qint64 Amount = 0;
    qint64 AmountBefore = 0;  // without the bonus
    qint64 Daily = 0;         // credits that follow day by day
    qint64 Days = 0;          // and for how long
    std::optional<Zarvo::Player> Player;
  };

  int Id = 0;
  bool CanBuy = false;
  QString SKU;        // by which the store knows it
  QString SKUBefore;  // what it costs without the discount
  QString Image;      // on the content server
  QString Name, NameKey;
  QString SubHeader, SubHeaderKey;
  QString ValueSticker;  // how many times its price it is worth
  std::vector<ProductValue> Value;
  std::optional<int> requiredProduct;  // that has to be bought before
  QString BonusCreditPercent;
  int Discount = 0;        // percent
  qint64 offerEndsAt = 0;  // Unix time
  qint64 RebuyIn = 0;      // seconds
  qint64 DailyPayout = 0;  // credits of a pack that pays already
  qint64 LastPayout = 0;   // seconds ago
  int DaysLeft = 0;

  QString getName() const;
  QString getSubHeader() const;

  bool isOffer() const { return offerEndsAt > 0 || Discount > 0 || !BonusCreditPercent.isEmpty(); }
  /// Unix time, 0 without an end: a player waits only so long, also for his usual price.
  qint64 endsAt() const;
  bool hasEnded() const;
  /// The same is in it, or more.
  bool isAsGoodAs(const ShopProduct& other) const;
  static bool looksLike(const ShopProduct& one, const ShopProduct& other);
};

void read(const Json& json, ShopProduct& product);
