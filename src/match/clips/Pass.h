#pragma once

#include "match/clips/Story.h"

/// The first player on the ball gets it from a team-mate, if he has the time. The team-mate joins the story unless he
/// is in it.
void receiveBall(Story& story, const QString& passer);

/// The ball comes to him from far away. A high one comes down before him.
void receiveLongBall(Story& story, QVector2D from, bool isHigh);
