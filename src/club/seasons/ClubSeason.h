#pragma once

#include "records/Club.h"
#include "ui/widgets/lists/Scroller.h"

/// A season of a club.
struct ClubSeason : ScrollerData {
  int season = 0;
  int division = 0;
  QString leagueType;  // "ll", "sl", "pd"
  int matches = 0, won = 0, drawn = 0, lost = 0, goals = 0, goalsAgainst = 0, points = 0;
  int place = 0;
  QString cupRound, championsLeagueRound;  // how far it came
  bool isRunning = false;

  Zarvo::Club::LeaguelLevelType league() const;
  /// The higher, the better: for comparing leagues of all kinds.
  int height() const;
};

/// What a competition brought: a trophy, a medal, or only a place or a round.
struct Honour {
  enum Kind { Words, Trophy, Silver, Bronze };

  Kind kind = Words;
  QString words = {};

  bool operator==(const Honour&) const = default;
};

/// As long as a season runs nothing is won yet.
Honour leagueHonour(const ClubSeason& season);
Honour cupHonour(const ClubSeason& season);
Honour championsLeagueHonour(const ClubSeason& season);

struct ClubSeasonsReply {
  bool isUpdating = false;
  std::vector<ClubSeason> seasons;  // the running one first
};

void read(const Json& json, ClubSeason& season);
void read(const Json& json, ClubSeasonsReply& reply);
