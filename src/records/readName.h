#pragma once

#include "core/util/Json.h"

/// What somebody is called. Nobody reads a name without end, and laying one out would hold the frame.
inline bool readName(const Members& member, const char* key, QString& name) {
  constexpr int longest = 100;
  const bool isThere = member(key, name);
  name.truncate(longest);
  return isThere;
}
