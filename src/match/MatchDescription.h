#pragma once

#include "records/MatchType.h"

/// What is played, for the match bar: "League - Matchday 5".
QString describeMatch(const MatchType& type, const Json& tournament);
/// The same for the scripted match of the tutorial.
QString describeTutorialMatch();
