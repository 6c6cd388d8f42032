#pragma once

#include <cmath>

/// The small movements of a standing figure: it breathes for a while, and blinks now and then.
class StandingLife {
 public:
  /// `who` shifts the blinks: neighbours with different numbers don't blink together.
  StandingLife(bool breathes, int who) : count_(breathes ? depths + 1 : 2), who_(who) {}

  int count() const { return count_; }

  /// The number of the picture for that moment: higher for a deeper breath; the last one has closed eyes.
  int numberAt(double seconds) const {
    const double breath = std::floor(seconds / breathSeconds);
    const double since = seconds - breath * breathSeconds;
    // Blinks come at a different moment of each breath, not in the first one. A figure that breathes blinks only while
    // its chest is low, as there is only one picture with closed eyes.
    const double mood = std::fmod((breath * 7 + who_) * 0.618, 1);
    const double blinksAt = 0.1 + mood * (count_ > 2 ? 0.2 : breathSeconds - 0.4);
    const bool isAtRest = count_ == 2 || breath >= breaths;
    const bool blinks = breath > 0 && (!isAtRest || std::fmod(breath + who_, blinksEvery) == 0);
    if (blinks && since >= blinksAt && since < blinksAt + blinkSeconds) return count_ - 1;
    if (isAtRest) return 0;
    return int(std::lround((1 - std::cos(since / breathSeconds * 2 * M_PI)) / 2 * (count_ - 2)));
  }
  /// From 0 to 1.
  double depthOf(int number) const { return isBlink(number) ? 0 : double(number) / (depths - 1); }
  bool isBlink(int number) const { return number == count_ - 1; }

 private:
  static constexpr int depths = 7;
  static constexpr double breathSeconds = 3.4, blinkSeconds = 0.14;
  static constexpr int breaths = 6;      // then he, and the device, come to rest
  static constexpr int blinksEvery = 3;  // breaths; each blink draws the whole screen anew

  int count_;
  int who_;
};
