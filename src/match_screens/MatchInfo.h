#pragma once

#include "records/PreMatch.h"

/// How things stand with a match, as "match/get-match-info" tells it.
struct MatchInfo {
  bool hasClubs = false;
  bool isAhead = false;  // then the server has told of it what is known before the kick-off
  bool isBegun = false;
  Zarvo::PreMatch preMatch;

  std::optional<bool> isLive;
  bool playNow = false;
  qint64 playIn = 0;               // seconds until it may be kicked off
  std::optional<bool> isPrepared;  // of a match that the user may kick off
  QString error;                   // why the user may not
  bool isOwnClubBusy = false;      // in another match

  Json reply;  // the whole of it, for the match page, which goes on from there
};

void read(const Json& reply, MatchInfo& info);
