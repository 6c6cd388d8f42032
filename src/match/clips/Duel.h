#pragma once

#include "match/clips/Story.h"

/// Who begins with the ball gets it from a friend first, if he has the time. That one comes into the story unless he is
/// there.
void receiveBall(Story& story, const QString& passer);

/// The same from far away: it comes down before him.
void receiveLongBall(Story& story, QVector2D from);

/// Who begins with the ball wins it from an opponent first, and goes on as if he had always had it. It's this one of
/// the duels, or the next for which there is room.
void winBall(Story& story, const std::vector<Story>& duels, std::size_t which);
