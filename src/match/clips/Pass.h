#pragma once

#include "match/clips/Story.h"

/// Who begins with the ball gets it from a friend first, if he has the time. That one comes into the story unless he is
/// there.
void receiveBall(Story& story, const QString& passer);

/// The same from far away. A high one comes down before him.
void receiveLongBall(Story& story, QVector2D from, bool isHigh);
