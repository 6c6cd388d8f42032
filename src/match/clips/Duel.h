#pragma once

#include "match/clips/Story.h"

/// Seconds until who begins with the ball has to have it: before he does something with it, and before one sees
/// something else.
double timeToWin(const Story& story);

/// Everything happens as late as if he had to win it first.
void awaitDuel(Story& story);

/// Who begins with the ball wins it from an opponent first, and goes on as if he had always had it. It's this one of
/// the duels, or the next for which there is room. When it's calm, whoever has lost it lets him go.
void winBall(Story& story, const std::vector<Story>& duels, std::size_t which, bool isCalm);
