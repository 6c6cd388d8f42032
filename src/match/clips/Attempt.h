#pragma once

#include <optional>
#include <vector>

#include "match/clips/Track.h"

/// A kick or a header that goes at the goal, from where the ball came for it to where it ends.
struct Attempt {
  double passed, at, decided;
  QVector2D passer, from, to;
  bool isGoal;
  bool isLow;    // it stays below the knee
  QString kick;  // the verb

  /// Where the ball is on its way.
  QVector2D ball(double seconds) const;
  /// Whether it never comes nearer to somebody on his way.
  bool passes(const Track& who, float metres) const;
};

/// All that a story tells of, one after the other: each is decided before the next.
std::vector<Attempt> attemptsIn(const Story& story);
/// The last one of a story; most have none.
std::optional<Attempt> lastAttempt(const Story& story);
