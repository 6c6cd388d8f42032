#pragma once

#include "competitions/table/LeagueZone.h"
#include "core/net/APICallManager.h"
#include "records/Club.h"

/// The league that a page was opened for; without one named, that of the user's club.
struct ShownLeague {
  using Level = Zarvo::Club::LeaguelLevelType;

  Level type = Level::none;
  int division = 0;
  int group = 0;
  bool isOwn = true;
  APICallManager::Fields fields = {};  // name it to the server

  static ShownLeague current();

  bool isAboveNormal() const { return type > Level::normal; }
  QString name() const;
  LeagueZone zoneOf(int place) const;
};
