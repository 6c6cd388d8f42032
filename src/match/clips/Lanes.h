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
  /// When the ball is nearest to somebody, and how near. One hardly sees how far he is before it: seen from a camera,
  /// on the right (1) or the left (-1), that counts a third.
  Passing passing(const Track& track, float camera = 0) const;
  float distance(const Track& track) const { return passing(track).metres; }
};

/// What is done with the ball, in that order.
std::vector<Story::Deed> touchesOf(const Story& story);

/// Nobody lets a ball roll through his feet, nor does it look like that: he runs beyond its way, and stretches a leg at
/// what the others play.
void clearLanes(Story& story, bool isSeenFromLeft);
