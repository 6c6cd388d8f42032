#pragma once

#include "practice_server/network/Http.h"
#include "practice_server/world/Dice.h"

/// What the commentator says and which clip plays at the moments of a match.
namespace Commentary {

enum class Moment {
  KickOff,
  Quiet,
  BuildUp,
  Goal,
  Saved,
  Missed,
  Foul,
  Yellow,
  SecondYellow,
  Red,
  PenaltyGiven,
  PenaltyTaken,
  PenaltyMissed,
  Joy,
  Injury,
  NobodyLeft,
  Substitution,
  Moved,
  Tactics,
  Booster,
  AddedTime,
  HalfTime,
  ExtraTime,
  ShootOut,
  FullTime
};

struct Cast {
  qint64 main = 0, other = 0;  // whom the line names
  qint64 keeper = 0;
  std::vector<qint64> attackers = {}, defenders = {};  // up to five are seen in a clip
  int minutes = 0;                                     // what the line or a sign in the clip tells
};

/// A content of a match report: one line and its clip. The words are thrown with dice of their own, so that they never
/// change what happens.
Json tell(Moment moment, const Cast& cast, bool isHome, Dice dice);

}  // namespace Commentary
