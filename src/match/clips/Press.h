#pragma once

#include "match/clips/Story.h"

/// Whoever has the ball at his feet has somebody at his heels, too, who gets there a step too late and then runs on
/// after it. Nobody comes from where x grows, or else from where it falls: he would stand before the ball in the
/// picture.
void press(Story& story, bool isSeenFromLeft);
/// Nobody just runs along beside who has the ball: soon he goes for it.
void goForBall(Story& story, bool isSeenFromLeft);
