#pragma once

#include "match/clips/Story.h"

/// Whether the keeper flies to the same corner in both, once the shot is on its way.
bool isSameCorner(const Story& shot, const Story& outcome);
/// Continues the scene of the shot with the same people. Only what becomes of the ball, and how it is seen, comes from
/// the other story, whose length stays.
Story withOutcome(Story shot, Story outcome);
/// Shows such a goal once more: how it was shot, and where the ball went. A free kick needs one camera for both, which
/// looks over the wall.
void seeShotAgain(Story& story, int time, bool isFreeKick);
