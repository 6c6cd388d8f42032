#pragma once

#include "match/clips/Story.h"

/// An opponent runs at everybody who has the ball at his feet, gets there a step too late, and then runs on after it.
/// Opponents never come from the camera's side: they would hide the ball.
void press(Story& story, bool isSeenFromLeft);
/// An opponent who has run along beside the player on the ball for a while lunges at it, in vain.
void goForBall(Story& story, bool isSeenFromLeft);
