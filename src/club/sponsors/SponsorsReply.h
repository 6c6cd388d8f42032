#pragma once

#include "core/util/Json.h"

struct SponsorOffer {
  int days = 0;
  qint64 totalCash = 0;
  qint64 cashPerDay = 0;
  qint64 credits = 0;

  bool isAsGoodAs(const SponsorOffer& other) const {
    return days == other.days && totalCash >= other.totalCash && credits >= other.credits;
  }
};

/// The club's sponsor: his contract while one runs, else what he offers.
struct SponsorsReply {
  int sponsorId = 0;
  std::optional<qint64> expiry;  // seconds left
  SponsorOffer income;           // of the running contract
  std::vector<SponsorOffer> offers;
};

inline void read(const Json& json, SponsorOffer& offer) {
  const Members member(json);
  member("days", offer.days);
  member("total_cash", offer.totalCash);
  member("cash_per_day", offer.cashPerDay);
  member("credits", offer.credits);
}

inline void read(const Json& json, SponsorsReply& reply) {
  const Members sponsors(json.at("sponsors"));
  sponsors("sponsor_id", reply.sponsorId);
  sponsors("sponsor_expiry", reply.expiry);
  sponsors("sponsor_income", reply.income);
  sponsors("deal_info", reply.offers);
}
