#pragma once

#include <utility>

/// While any PageHold is set, a swipe doesn't change the slide: because a player is being dragged, for example, or a
/// lesson goes on, or the swipe moves a bracket instead. It ends with its owner.
class PageHold {
 public:
  PageHold() = default;
  ~PageHold() { set(false); }
  PageHold(const PageHold&) = delete;
  PageHold& operator=(const PageHold&) = delete;

  void set(bool isHeld) { holds_ += int(isHeld) - int(std::exchange(isHeld_, isHeld)); }
  static bool isAny() { return holds_ > 0; }

 private:
  static inline int holds_ = 0;

  bool isHeld_ = false;
};
