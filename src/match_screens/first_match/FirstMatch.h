#pragma once

#include "match/MatchController.h"

/// The scripted match that a new manager plays before all others.
namespace FirstMatch {

/// Until it was played to its end, on this device or another.
bool isAhead();
bool isUnderWay();

/// Kicks off, or goes back to it. The match is the whole reply of "tutorial/get-fake-match".
void play(const Json& match);

/// Full time: it is won, and from now on the real ones count.
void celebrate(const MatchController& match);

}  // namespace FirstMatch
