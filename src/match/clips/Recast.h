#pragma once

#include <functional>

#include "match/clips/ClipAction.h"

/// After a cut everybody plays the part that begins nearest to where he was seen. Those who are needed keep theirs, as
/// does who ran after the one with the ball.
void recast(ClipAction& clip, const BallSeen& before, const Zarvo::MatchClubs& clubs,
            const std::function<bool(qint64 player)>& isNeeded);
