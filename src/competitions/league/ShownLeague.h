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
  bool isOwn = true;                   // the user's club plays in it
  APICallManager::Fields fields = {};  // name it to the server
  std::vector<int> sparedPlaces = {};  // whose clubs can't go down this season

  static ShownLeague current();

  /// Takes the league from the clubs in the reply: the user's club may have changed its league since the page was
  /// opened.
  void learnFrom(const std::vector<Zarvo::Club>& clubs);

  /// When the user's club has been promoted to the Super League, or has left it, since the page was chosen, the other
  /// one opens.
  bool changesPage() const;

  bool isAboveNormal() const { return type > Level::normal; }
  QString name() const;
  LeagueZone zoneOf(int place) const;
};
