#pragma once

/// Curves of motion: from the share of time to the share of the way, by the standard easing equations.
using Ease = double (*)(double);

namespace ease {
double linear(double t);
double inQuad(double t);
double outQuad(double t);
double inOutQuad(double t);
double inCubic(double t);
double outCubic(double t);
double inOutCubic(double t);
double inQuart(double t);
double outQuart(double t);
double inOutQuart(double t);
double inQuint(double t);
double outQuint(double t);
double inOutQuint(double t);
double inSine(double t);
double outSine(double t);
double inOutSine(double t);
double inExpo(double t);
double outExpo(double t);
double inOutExpo(double t);
double inCirc(double t);
double outCirc(double t);
double inOutCirc(double t);
double inBack(double t);
double outBack(double t);
double inOutBack(double t);
double inElastic(double t);
double outElastic(double t);
double inOutElastic(double t);
double inBounce(double t);
double outBounce(double t);
double inOutBounce(double t);

// These two end where they started.
double punch(double t);
double shake(double t);
}  // namespace ease
