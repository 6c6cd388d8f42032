#pragma once

#include "training/dribble/DribbleRun.h"

/// How to dribble, one thing at a time: tapping, dodging, and what waits at the finish. The lone defender comes nearer
/// with each tap, and waits until he is dodged.
class DribbleLesson : public DribbleRun {
 public:
  enum class Part { Tapping, Dodging, Finish, Over };

  DribbleLesson();

  void tap(bool onRightHalf);
  void advance();

  Part part() const { return part_; }
  int tapsLeft() const { return tapsLeft_; }
  double pulse() const;  // 0 to 1

 private:
  Part part_ = Part::Tapping;
  int tapsLeft_ = 10;
};
