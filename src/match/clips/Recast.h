#pragma once

#include <functional>

#include "match/clips/ClipAction.h"

/// Gives each part to the player who was seen nearest to where it begins, so that people don't jump at the cut. Those
/// who are needed keep theirs, and so does the one who chases the ball.
void recast(ClipAction& clip, const BallSeen& before, const Zarvo::MatchClubs& clubs,
            const std::function<bool(qint64 player)>& isNeeded);
