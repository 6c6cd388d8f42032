#pragma once

#include "match/clips/Story.h"
#include "presentation3d/things/Football.h"

// The pitch's measures in metres. The middle of the goal line is at 0 0, z grows into the field.

constexpr float pitchHalfWidth = 34;
constexpr float goalWidth = 7.32f;
constexpr float goalHeight = 2.44f;
constexpr float goalDepth = 1.9f;
