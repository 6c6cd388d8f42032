#pragma once

#include "records/MatchClub.h"
#include "records/PostMatch.h"

/// What a match has brought the user's club.
struct PostMatchModal {
  static constexpr auto modal = "PostMatch_ModalContent";
  Zarvo::PostMatch earned;
  Zarvo::MatchClubs clubs;
  bool isLadder = false;  // brings ladder points instead of experience
  bool isFirst = false;   // always won, and brings nothing but joy
  QString trophy = {};    // for the winner of a final
  qint64 untold = 0;      // the match, of which the user has been told when this is closed
};
