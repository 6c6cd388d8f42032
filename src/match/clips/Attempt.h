#pragma once

#include <optional>

#include "match/clips/Story.h"

/// A kick or a header that goes at the goal, from where the ball came for it to where it ends.
struct Attempt {
  double passed, at, decided;
  QVector2D passer, from, to;
  bool isGoal;

  /// Where the ball is on its way.
  QVector2D ball(double seconds) const;
};

/// The last one of a story; most have none.
std::optional<Attempt> lastAttempt(const Story& story);
