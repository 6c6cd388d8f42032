#pragma once

#include "match/clips/Track.h"

/// The last player to get the ball runs on with it towards the other goal, for as long as one watches.
void playOn(Story& story);

/// Players with nothing to do for a while shift with the ball, and the nearest opponent closes down the player on it.
/// In a calm scene he only watches him.
void playAlong(Story& story, bool isCalm);

/// Adds players until each team has five. They go along with the ball, and stay out of the way.
void addOthers(Story& story);
/// After the clip's end the ball goes from team-mate to team-mate, until the next one begins.
void passOn(Story& story, double end);
/// A defender who has just stopped an attack clears the ball upfield after one touch.
void clearBall(Story& story);
/// After the clip's end an opponent comes at the player on the ball, and doesn't get it.
void challenge(Story& story, double end);
/// Late in a match those far from the ball stop sooner, one after the other, and rest their hands on their knees.
void catchBreath(Story& story);
/// Whether this is a player added by us, number 6 and up: the report doesn't name him.
bool isExtra(const QString& who);
/// The ball's way, as if it went straight from one deed to the next.
Track ballTrack(const Story& story, const QHash<QString, Track>& people);
