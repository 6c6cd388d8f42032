#pragma once

#include "match/MatchController.h"

/// The minute that the clock shows. When a match makes good for what was late, its quiet minutes come in a heap: the
/// clock passes them one after another, and stands while a corner is in the air. Before a goal is told it's there.
class MinuteHand : public Owner {
 public:
  /// The controller has to live longer.
  explicit MinuteHand(MatchController& match);

  int Minute() const { return minute_; }
  /// What is seen now wants the minute that it's told in.
  void CatchUp();

  /// Where clips are shown: whether the clock may move on.
  std::function<bool()> isPlayOpen;
  Event<> OnMoved;

 private:
  void Follow();
  void MoveTo(int minute);

  MatchController& match_;
  int minute_ = 1;
  double movedAt_ = 0;
};
