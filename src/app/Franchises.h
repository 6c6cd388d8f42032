#pragma once

#include "account/OfUser.h"
#include "records/Franchise.h"

/// The clubs of the real world that one can support, or manage from the start.
struct Franchises {
  std::map<QString, std::vector<Zarvo::Franchise>> byCountry;
  std::vector<Zarvo::Franchise> all;
  std::vector<qint64> popular;
  std::vector<QString> countries;  // in the order in which they are shown
};

void read(const Json& json, Franchises& franchises);

/// As the server told them last.
inline OfUser<Franchises> franchises;
