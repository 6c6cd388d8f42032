/*
 * Computes two sine waves that die away to zero.
 */
#include "platform/motion/Ease.h"

#include <cmath>
#include <numbers>

using std::numbers::pi;

double ease::punch(double time) {
  if (time <= 0 || time >= 1) return 0;
  return std::pow(2, -7 * time) * std::sin(time * 2 * pi / 0.3) * (1 - time);
}

double ease::shake(double time) {
  if (time <= 0 || time >= 1) return 0;
  // Four full swings; at time 0.0625 the result is 0.9375.
  return std::sin(time * 8 * pi) * (1 - time);
}
