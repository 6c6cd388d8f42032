#pragma once

/// As long as one exists, the device's screen doesn't go to sleep.
class ScreenStaysOn {
 public:
  ScreenStaysOn();
  ~ScreenStaysOn();
  ScreenStaysOn(const ScreenStaysOn&) = delete;

  static bool isAsked();
};
