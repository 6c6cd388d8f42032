#pragma once

#include "app/Franchises.h"

/// The clubs that one can support instead, and what the change costs.
struct FranchiseOffer {
  Franchises franchises;
  int price = 0;  // credits
};

inline void read(const Json& json, FranchiseOffer& offer) {
  read(json, offer.franchises);
  Members{json}("set_franchise_price", offer.price);
}
