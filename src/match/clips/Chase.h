#pragma once

#include "match/clips/Story.h"

/// The part that chases the first player on the ball: a new one, or "def1" if he is through on goal, where all
/// defenders are behind him anyway.
QString chaserIn(const Story& told, bool isFree);

/// How a defender tries to stop a player who kicks the ball on the run. He comes too late.
struct Escort {
  QString verb;
  double late;   // seconds after the kick
  float behind;  // metres, seen from the other one's shoulder
};
/// Another one each turn.
const Escort& escort(std::size_t turn);

/// An opponent chases the first player on the ball, comes too late and slows down. Once a winger has left him behind he
/// doesn't get level again.
void runAfter(Story& story, bool isFree, bool isOnWing, std::size_t turn);
