#pragma once

#include "match/clips/Story.h"

/// Whether the keeper flies to the same corner in both, once the shot is on its way.
bool isSameCorner(const Story& shot, const Story& outcome);
/// The scene of the shot goes on: whoever was there still is. Only what becomes of the ball, and how it is seen, comes
/// from the other story, which takes as long as ever.
Story withOutcome(Story shot, Story outcome);
/// Such a goal once more: how he did it, and where the ball went. A free kick needs one camera for both, which looks
/// over the wall.
void seeShotAgain(Story& story, int time, bool isFreeKick);
