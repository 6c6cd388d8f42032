/*
 * Maps each kind of match event to the name of its picture.
 */
#pragma once

#include "records/MatchPlayer.h"

/// The picture of what happened; none for nothing.
inline QString pictureOf(Zarvo::MatchIcon icon) {
  // The value of the enum is the index, so the order here has to follow the order there. The first
  // entry is empty, and showPicture() in the report hides a picture without a name.
  static constexpr std::array pictures{"",
                                       "icons/matchMom",
                                       "icons/matchGoal",
                                       "icons/matchRed",
                                       "icons/matchYellow",
                                       "icons/matchYellowRed",
                                       "icons/matchInjury",
                                       "icons/matchSubIn",
                                       "icons/matchSubOut",
                                       "icons/matchPenalty",
                                       "icons/matchPenaltyMiss",
                                       "icons/matchShotON",
                                       "icons/matchShotOFF"};
  // Catches an icon added at the end without a picture, but not two entries that have changed
  // places.
  static_assert(pictures.size() == std::size_t(Zarvo::MatchIcon::SHOTOFF) + 1);
  return pictures[std::size_t(icon)];
}
