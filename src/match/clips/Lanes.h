#pragma once

#include "match/clips/Track.h"

/// A ball rolls from one to another.
struct Lane {
  bool isAttack;
  double from, to;
  QVector2D start, end;

  QVector2D ball(double seconds) const;
  /// Metres from somebody to the ball when it passes him.
  float distance(const Track& track) const;
};

/// What is done with the ball, in that order.
std::vector<Story::Deed> touchesOf(const Story& story);

/// Nobody lets a pass of the others roll through his feet: he runs beside its way, and no nearer to the camera.
void clearLanes(Story& story, bool isSeenFromLeft);
