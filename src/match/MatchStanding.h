#pragma once

#include "match/MatchMinute.h"
#include "records/Match.h"

/// What a club has done in a match.
struct MatchStats {
  int goals = 0;
  int kicksScored = 0;  // in a penalty shoot-out, which is no part of the score
  int shots = 0;
  int shotsOnTarget = 0;  // goals included
  int setPieces = 0;
  int penalty = 0;      // taken
  int yellowCards = 0;  // second ones included
  int redCards = 0;     // the same
  // A club may have several in one minute.
  std::multimap<MatchMinute, Zarvo::MatchReport::Shot> scoredPlayers;
  std::multimap<MatchMinute, QString> redCardPlayers;
};

/// How a match stands at some moment.
struct MatchStanding {
  struct Player {
    Zarvo::MatchPlayer::FieldPositions place{};
    std::vector<Zarvo::MatchIcon> icons;  // what has happened to him
    bool hasLeft = false;                 // for a substitute
  };
  /// Of a shoot-out.
  struct Kick {
    bool isHome = false, isScored = false;
  };

  std::map<qint64, MatchStats> clubs;
  std::map<qint64, Zarvo::MatchClub::MatchData> tactics;
  std::map<qint64, Player> players;
  std::vector<Kick> kicks;
  int subs = 3;  // that the user's club has left
};
