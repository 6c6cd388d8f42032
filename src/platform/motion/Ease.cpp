#include "platform/motion/Ease.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace ease {
namespace {
using std::numbers::pi;

// An "out" curve is its "in" curve seen from the end; an "in-out" curve is both, half as long.
template <double (*In)(double)>
double mirrored(double t) {
  return 1 - In(1 - t);
}

template <double (*In)(double)>
double there(double t) {
  return t < 0.5 ? In(2 * t) / 2 : 1 - In(2 - 2 * t) / 2;
}
}  // namespace

double linear(double t) { return t; }

double inQuad(double t) { return t * t; }
double outQuad(double t) { return mirrored<inQuad>(t); }
double inOutQuad(double t) { return there<inQuad>(t); }

double inCubic(double t) { return t * t * t; }
double outCubic(double t) { return mirrored<inCubic>(t); }
double inOutCubic(double t) { return there<inCubic>(t); }

double inQuart(double t) { return t * t * t * t; }
double outQuart(double t) { return mirrored<inQuart>(t); }
double inOutQuart(double t) { return there<inQuart>(t); }

double inQuint(double t) { return t * t * t * t * t; }
double outQuint(double t) { return mirrored<inQuint>(t); }
double inOutQuint(double t) { return there<inQuint>(t); }

double inSine(double t) { return 1 - std::cos(t * pi / 2); }
double outSine(double t) { return mirrored<inSine>(t); }
double inOutSine(double t) { return there<inSine>(t); }

double inExpo(double t) { return t <= 0 ? 0 : std::pow(2, 10 * (t - 1)); }
double outExpo(double t) { return mirrored<inExpo>(t); }
double inOutExpo(double t) { return there<inExpo>(t); }

double inCirc(double t) { return 1 - std::sqrt(std::max(0.0, 1 - t * t)); }
double outCirc(double t) { return mirrored<inCirc>(t); }
double inOutCirc(double t) { return there<inCirc>(t); }

double inBack(double t) {
  constexpr double overshoot = 1.70158;
  return t * t * ((overshoot + 1) * t - overshoot);
}
double outBack(double t) { return mirrored<inBack>(t); }
double inOutBack(double t) { return there<inBack>(t); }

double inElastic(double t) {
  if (t <= 0 || t >= 1) return std::clamp(t, 0.0, 1.0);
  constexpr double period = 0.3;
  return -std::pow(2, 10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * pi / period);
}
double outElastic(double t) { return mirrored<inElastic>(t); }
double inOutElastic(double t) { return there<inElastic>(t); }

double outBounce(double t) {
  constexpr double strength = 7.5625;
  if (t < 1 / 2.75) return strength * t * t;
  if (t < 2 / 2.75) return strength * (t - 1.5 / 2.75) * (t - 1.5 / 2.75) + 0.75;
  if (t < 2.5 / 2.75) return strength * (t - 2.25 / 2.75) * (t - 2.25 / 2.75) + 0.9375;
  return strength * (t - 2.625 / 2.75) * (t - 2.625 / 2.75) + 0.984375;
}
double inBounce(double t) { return mirrored<outBounce>(t); }
double inOutBounce(double t) { return there<inBounce>(t); }

double punch(double t) {
  if (t <= 0 || t >= 1) return 0;
  return std::pow(2, -7 * t) * std::sin(t * 2 * pi / 0.3) * (1 - t);
}

double shake(double t) {
  if (t <= 0 || t >= 1) return 0;
  return std::sin(t * 8 * pi) * (1 - t);
}
}  // namespace ease
