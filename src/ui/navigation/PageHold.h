#pragma once

#include <utility>

/// While anybody holds the page, no finger moves it on to another slide: a player is being carried, a lesson goes on,
/// or a bracket is moved instead. Whoever held it lets go when he ends.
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
