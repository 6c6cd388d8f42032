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
  /// In a second leg the result of the first one: both together tell who goes through.
  std::optional<Zarvo::Sides<int>> firstLeg = {};
  qint64 cheered = 0;  // who stood in the middle at the final whistle, and does so again
  qint64 untold = 0;   // the match, of which the user has been told when this is closed
};
