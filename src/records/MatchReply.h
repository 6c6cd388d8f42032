#pragma once

#include "records/Match.h"

namespace Zarvo {

/// What the game server answers when a match is to be watched or kicked off.
struct MatchReply {
  QString error;               // why it can't be; none when it can
  bool isOwnClubBusy = false;  // in a match that is live
  bool isTold = false;         // without it the rest is unknown
  std::optional<Match> match;  // once it has begun
  std::optional<PostMatch> postMatch;

  MatchType type;
  Json tournament;  // which round it is, and the result of the first leg
  QString firstLeg;
  std::optional<bool> isLive, canSkip, blockSkipOnAction;
  bool playNow = false;
  qint64 playIn = 0;  // seconds until it may be kicked off
};

void read(const Json& json, MatchReply& reply);

}  // namespace Zarvo
