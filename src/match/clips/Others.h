#pragma once

#include "match/clips/Track.h"

/// Players with nothing to do for a while shift with the ball, and the nearest opponent closes down the player on it.
/// In a calm scene he only watches him.
void playAlong(Story& story, bool isCalm);

/// Adds players until each team has five. They go along with the ball, and stay out of the way.
void addOthers(Story& story);
/// Late in a match those far from the ball stop sooner, one after the other, and rest their hands on their knees.
void catchBreath(Story& story);
/// Whether this is a player added by us, number 6 and up: the report doesn't name him.
bool isExtra(const QString& who);
