#pragma once

#include <algorithm>
#include <cmath>

/// The small movements of a standing figure: it breathes for a while; now and then its eyes wander, and it blinks.
class StandingLife {
 public:
  /// `who` shifts the blinks: neighbours with different numbers don't blink together.
  StandingLife(bool breathes, int who) : depths_(breathes ? 7 : 1), who_(who) {}

  /// Of pictures: one for each depth of a breath, one with a glance aside, and one with closed eyes.
  int count() const { return depths_ + 2; }

  /// The number of the picture for that moment: higher for a deeper breath.
  int numberAt(double seconds) const {
    const double breath = std::floor(seconds / breathSeconds);
    const double since = seconds - breath * breathSeconds;
    // Blinks come at a different moment of each breath, not in the first one. A figure that breathes blinks only while
    // its chest is low, as there is only one picture with closed eyes.
    const double mood = std::fmod((breath * 7 + who_) * 0.618, 1);
    const bool isAtRest = depths_ == 1 || breath >= breaths;
    const double blinksAt = 0.1 + mood * (isAtRest ? breathSeconds - 0.4 : 0.2);
    const bool blinks = breath > 0 && (!isAtRest || std::fmod(breath + who_, blinksEvery) == 0);
    if (blinks && since >= blinksAt && since < blinksAt + blinkSeconds) return depths_ + 1;
    if (!isAtRest) return int(std::lround((1 - std::cos(since / breathSeconds * 2 * M_PI)) / 2 * (depths_ - 1)));
    // The eyes come back while they are closed.
    return blinks && since < blinksAt && since >= blinksAt - glanceSeconds ? depths_ : 0;
  }
  /// From 0 to 1.
  double depthOf(int number) const { return number < depths_ ? double(number) / std::max(1, depths_ - 1) : 0; }
  bool isBlink(int number) const { return number == depths_ + 1; }
  /// To which side the eyes go, from 1 to 5; everybody has his own. 0 for straight ahead.
  int glanceOf(int number) const { return number == depths_ ? 1 + who_ % 5 : 0; }

 private:
  static constexpr double breathSeconds = 3.4, blinkSeconds = 0.14, glanceSeconds = 1.3;
  static constexpr int breaths = 6;      // then he, and the device, come to rest
  static constexpr int blinksEvery = 3;  // breaths; each blink draws the whole screen anew

  int depths_;
  int who_;
};
