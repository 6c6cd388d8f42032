#pragma once

#include "core/util/Json.h"

/// What a new club could be called, and where it could be at home.
struct ClubSuggestion {
  std::vector<QString> countries;  // that can be chosen; only at the start
  QString country, clubName, city;
};

inline void read(const Json& json, ClubSuggestion& suggestion) {
  const Members member(json);
  member("countries", suggestion.countries);
  member("country", suggestion.country);
  member("club_name", suggestion.clubName);
  member("city", suggestion.city);
}
