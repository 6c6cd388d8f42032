/*
 * Leads through the lesson by taps alone, while advance() brings the lone defender step by step
 * towards a goal that depends on those taps.
 */
#include "training/dribble/DribbleLesson.h"

#include <algorithm>

namespace {

constexpr int tapsToLearn = 10, lungesAt = 2;  // taps left
constexpr double farAway = -7, inReach = 6;
constexpr double speed = 12;                     // units a second
constexpr double longest = 18, standsStill = 4;  // seconds; after that everybody waits for the user

}  // namespace

DribbleLesson::DribbleLesson() {
  length_ = longest;
  defenders_ = {{.x = laneX(0), .z = farAway, .lane = 0}};
}

void DribbleLesson::tap(bool onRightHalf) {
  switch (part_) {
    case Part::Tapping:
      if (--tapsLeft_ == 0) part_ = Part::Dodging;
      return;
    case Part::Dodging:
      if (!onRightHalf) return;
      changeLane();
      part_ = Part::Finish;
      return;
    case Part::Finish:
      if (!isChangingLane()) part_ = Part::Over;
      return;
    case Part::Over:
      return;
  }
}

void DribbleLesson::advance() {
  // The clock halts while the dodge is awaited, and for good at about 14 of the 18 seconds, so
  // isOver() stays false.
  if (part_ != Part::Dodging && time_ < length_ - standsStill) time_ += step;
  move();
  Defender& defender = defenders_.front();
  // Each of the ten taps moves the goal on by 1.3 units, from -7 to 6; after the dodge it lies at
  // 18, behind the runner.
  const double goal = part_ == Part::Tapping || part_ == Part::Dodging
                          ? farAway + (inReach - farAway) * (tapsToLearn - tapsLeft_) / tapsToLearn
                          : runnerZ + 10;
  defender.z = std::min(goal, defender.z + speed * step);
  defender.isLunging = tapsLeft_ <= lungesAt;
}

double DribbleLesson::pulse() const { return part_ == Part::Tapping ? 0.8 / std::max(1, tapsLeft_) : 1; }
