#pragma once

#include "training/dribble/DribbleRun.h"

/// Tells the player when to dodge: somebody is about to tackle him, and the other lane stays free for as long as people
/// take to react. It finds out by trying both on copies of the run.
class DodgeAdvice {
 public:
  static constexpr double reaction = 0.32;  // seconds

  /// In each frame.
  void look(const DribbleRun& run);
  bool isGiven() const { return isGiven_; }

 private:
  bool isGiven_ = false;
};
