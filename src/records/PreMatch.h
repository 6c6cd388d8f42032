#pragma once

#include "records/MatchClub.h"
#include "records/MatchType.h"

namespace Zarvo {

/// What is known before the kick-off. Of an opponent who is not known yet, the club and the line-up stay empty.
struct PreMatch {
  MatchClubs clubs;
  QString personnelMessage;  // the assistant's advice
  MatchType matchType;
  int matchStatus = 0;  // the match day of a league; of a cup 1 final, 2 semi-final, 3 quarter-final and so on

  /// What cannot be read to its end keeps what came before.
  static PreMatch PreMatchFromToken(const Json& preMatch, const Json& homeTeam, const Json& awayTeam);
};

}  // namespace Zarvo
