#pragma once

#include "core/net/APICallManager.h"
#include "records/Club.h"

/// The league that a page was opened for; without one named, that of the user's club.
struct ShownLeague {
  Zarvo::Club::LeaguelLevelType type;
  int division;
  APICallManager::Fields fields;  // name it to the server

  static ShownLeague current();
};
