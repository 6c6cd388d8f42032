#pragma once

#include "match/clips/Story.h"

/// Who runs after the one who begins with the ball, if anybody does: one more than the story tells of. When that one is
/// free the others are behind him anyway.
QString chaserIn(const Story& told, bool isFree);

/// He comes too late, and slows down.
void runAfter(Story& story, bool isFree);
