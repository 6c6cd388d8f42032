#pragma once

#include "core/util/Json.h"

/// What is played, for the match bar: "League - Matchday 5". The type is the server's code, such as "l".
QString describeMatch(const QString& matchType, const Json& tournament);
/// The same for the scripted match of the tutorial.
QString describeTutorialMatch();
