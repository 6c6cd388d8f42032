#pragma once

#include "match/clips/Story.h"

/// Seconds until the first player on the ball must have it: before he does something with it, and before the camera
/// cuts.
double timeToWin(const Story& story);

/// Postpones everything as if there were a duel first.
void awaitDuel(Story& story);

/// The first player on the ball wins it from an opponent, and goes on as if he had always had it. It's this one of the
/// duels, or the next for which there is room, or the roomiest. In a calm scene the loser lets him go.
void winBall(Story& story, const std::vector<Story>& duels, std::size_t which, bool isCalm);
