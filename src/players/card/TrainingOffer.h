#pragma once

#include "core/util/Json.h"
#include "core/util/prices.h"

/// For a while a personal training costs less, or brings more.
struct TrainingOffer {
  static constexpr int usualTi = 3;

  QString type;       // "training_price" or "training_ti"
  int discount = 0;   // percent; an offer of any type may have one
  int tiBefore = 0;   // what a training brings without the offer
  int tiAfter = 0;    // and with it
  qint64 endsAt = 0;  // Unix time

  bool bringsMore() const { return type == "training_ti"; }
  /// What a training brings, without it and with it.
  QString gain() const;
  /// Whether it makes a difference to a training with this price.
  bool counts(qint64 cost) const { return bringsMore() || priceOf(cost) < cost; }
  /// The price with the offer. A cost below 0 means that he can't be trained, and stays as it is.
  qint64 priceOf(qint64 cost) const { return cost > 0 ? reduced(cost, discount) : cost; }
};

void read(const Json& json, TrainingOffer& offer);
