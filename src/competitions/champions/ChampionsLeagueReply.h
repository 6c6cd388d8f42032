#pragma once

#include "records/Club.h"
#include "records/Fixture.h"

/// Four clubs who all meet each other, at home and away.
struct ChampionsGroup {
  static constexpr std::size_t goOn = 2;  // so many reach the knock-out rounds

  QString name;                    // "A" to "H"
  std::vector<Zarvo::Club> table;  // the best one first, each with its "league_info"
  std::vector<Zarvo::Fixture> matches;
};

struct ChampionsLeagueReply {
  static constexpr int groupStage = 5;  // its number among the rounds; the final is 1

  bool isUpdating = false;  // one season ends, and the next one has yet to begin
  bool isDrawn = false;
  bool isIn = false;  // the user's club
  QString status;     // "group" or "knock_out"
  std::vector<ChampionsGroup> groups;
  QString ownGroup;
  std::map<int, std::vector<Zarvo::Fixture>> rounds;  // both legs of a tie follow each other
  int lastRound = 0;                                  // of the user's club

  bool hasGroups() const { return !groups.empty() && !groups.front().table.empty(); }
  /// Its place among the groups; the first where the club has none.
  int ownSlide() const;
};

void read(const Json& json, ChampionsLeagueReply& reply);
