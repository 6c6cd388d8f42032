#pragma once

#include "match/clips/Track.h"

/// A ball rolls from one to another.
struct Lane {
  struct Passing {
    float metres;
    double at;
  };

  bool isAttack;
  double from, to;
  QVector2D start, end;

  QVector2D ball(double seconds) const;
  /// When the ball is nearest to somebody, and how near.
  Passing passing(const Track& track) const;
  float distance(const Track& track) const { return passing(track).metres; }
};

/// What is done with the ball, in that order.
std::vector<Story::Deed> touchesOf(const Story& story);

/// Nobody lets a pass of the others roll through his feet: he runs beside its way, no nearer to the camera, and
/// stretches a leg at it.
void clearLanes(Story& story, bool isSeenFromLeft);
