#pragma once

#include <cmath>

/// A movement that repeats shows the same few pictures again and again.
class MovementLoop {
 public:
  explicit MovementLoop(double seconds) : seconds_(seconds), count_(int(std::lround(seconds * aSecond))) {}

  int count() const { return count_; }
  int numberAt(double seconds) const { return int(std::fmod(seconds, seconds_) / seconds_ * count_) % count_; }
  double timeOf(int number) const { return number * seconds_ / count_; }

 private:
  static constexpr int aSecond = 15;

  double seconds_;
  int count_;
};
