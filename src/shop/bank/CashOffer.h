#pragma once

#include "core/util/Json.h"
#include "core/util/prices.h"

/// What the bank has for a club now: cash for nothing, for credits, or none until it opens again. For a while it may
/// cost less, or bring more.
struct CashOffer {
  static constexpr auto call = "club/get-cash-buy";

  enum class Stage { Free, Paid, UsedUp };

  qint64 cash = 0;
  qint64 cost = 0;      // credits
  qint64 resetsIn = 0;  // seconds

  QString offerType;        // "cash_price" or "cash_extra"
  int priceOff = 0;         // percent
  double percentExtra = 0;  // of cash
  qint64 offerEndsAt = 0;   // Unix time

  Stage stage() const;
  bool isCheaper() const { return stage() == Stage::Paid && offerType == "cash_price" && priceOff > 0; }
  bool bringsMore() const { return stage() != Stage::UsedUp && offerType == "cash_extra" && percentExtra > 0; }
  qint64 costNow() const { return isCheaper() ? reduced(cost, priceOff) : cost; }
  qint64 cashNow() const { return bringsMore() ? wholeNumber(double(cash) * (100 + percentExtra) / 100) : cash; }
};

void read(const Json& json, CashOffer& offer);
