#pragma once

#include "match/clips/Story.h"

/// Nobody lets a pass of the others roll through his feet: he runs beside its way, and no nearer to the camera.
void clearLanes(Story& story, bool isSeenFromLeft);
