#pragma once

#include "match/clips/Story.h"

/// Who runs after the one who begins with the ball, if anybody does: one more than the story tells of. When that one is
/// free the others are behind him anyway.
QString chaserIn(const Story& told, bool isFree);

/// How somebody tries to stop who kicks the ball on the run, and comes too late.
struct Escort {
  QString verb;
  double late;   // seconds after the kick
  float behind;  // metres, seen from the other one's shoulder
};
/// Another one each turn.
const Escort& escort(std::size_t turn);

/// He comes too late, and slows down. Whom a winger has left behind doesn't get level with him again.
void runAfter(Story& story, bool isFree, bool isOnWing, std::size_t turn);
