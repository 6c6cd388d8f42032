#pragma once

#include "match/clips/Story.h"

/// Who begins with the ball wins it from an opponent first, and goes on as if he had always had it. What there is time
/// for before that is one of these duels, another one each time.
void winBall(Story& story, const std::vector<Story>& duels, std::size_t time);
