#pragma once

#include "match/clips/Track.h"

/// The way of a ball that rolls from one player to another.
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

/// What is done with the ball, in that order, but for a keeper's dives.
std::vector<Story::Deed> touchesOf(const Story& story);

/// Keeps people out of the way of rolling balls, as the camera sees it: nobody lets one roll through his feet.
/// Opponents stretch a leg at it.
void clearLanes(Story& story, bool playsToLeft);
