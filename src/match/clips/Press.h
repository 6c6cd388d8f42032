#pragma once

#include "match/clips/Story.h"

/// An opponent runs at everybody who has the ball at his feet, gets there a step too late, and then runs on after it.
/// Opponents never come from the camera's side: they would hide the ball. That is where x grows, or where it falls when
/// the attackers play to the left.
void press(Story& story, bool playsToLeft);
/// An opponent who has run along beside the player on the ball for a while lunges at it, in vain.
void goForBall(Story& story, bool playsToLeft);
