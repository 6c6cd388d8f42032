#pragma once

#include "match/clips/Staging.h"
#include "match/clips/Story.h"

/// The story of a clip as it's shown this time: what its scene tells, and all that the match adds to it. The body names
/// every step in its order.
Story staged(const QString& clip, const Staging& staging = {});

/// How to show a clip right after another one.
Staging stagingAfter(const QString& before, const QString& clip);
/// Where the ball was, as the story counts it.
QVector2D ballBefore(const QString& clip, const Staging& staging);
/// Whether the attackers play to the left in the picture.
bool isToLeft(const QString& clip, const Staging& staging);
