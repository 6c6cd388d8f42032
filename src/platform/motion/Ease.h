/*
 * Offers curves of motion as plain function pointers, which can be passed and stored without any
 * state of their own. The standard ones are instances of one template that asks Qt's QEasingCurve;
 * punch and shake are calculated by hand.
 */
#pragma once

#include <QEasingCurve>

/// A curve of motion: from the share of time to the share of the way.
using Ease = double (*)(double);

namespace ease {

template <QEasingCurve::Type type>
double curve(double time) {
  // Built at the first call and then kept, one for each type, so that a call in every frame
  // doesn't construct the curve again.
  static const QEasingCurve standard(type);
  return standard.valueForProgress(time);
}

constexpr Ease linear = curve<QEasingCurve::Linear>;
// At half the time inQuad gives 0.25 and outQuad 0.75: "in" starts slowly, "out" ends slowly.
constexpr Ease inQuad = curve<QEasingCurve::InQuad>;
constexpr Ease outQuad = curve<QEasingCurve::OutQuad>;
constexpr Ease inOutQuad = curve<QEasingCurve::InOutQuad>;
constexpr Ease inCubic = curve<QEasingCurve::InCubic>;
constexpr Ease outCubic = curve<QEasingCurve::OutCubic>;
constexpr Ease inOutCubic = curve<QEasingCurve::InOutCubic>;
constexpr Ease inQuart = curve<QEasingCurve::InQuart>;
constexpr Ease inOutQuart = curve<QEasingCurve::InOutQuart>;
constexpr Ease inQuint = curve<QEasingCurve::InQuint>;
constexpr Ease outQuint = curve<QEasingCurve::OutQuint>;
constexpr Ease inSine = curve<QEasingCurve::InSine>;
constexpr Ease outSine = curve<QEasingCurve::OutSine>;
constexpr Ease inOutSine = curve<QEasingCurve::InOutSine>;
constexpr Ease inExpo = curve<QEasingCurve::InExpo>;
constexpr Ease outExpo = curve<QEasingCurve::OutExpo>;
constexpr Ease inOutExpo = curve<QEasingCurve::InOutExpo>;
constexpr Ease inCirc = curve<QEasingCurve::InCirc>;
constexpr Ease outCirc = curve<QEasingCurve::OutCirc>;
constexpr Ease inOutCirc = curve<QEasingCurve::InOutCirc>;
// The back and elastic curves leave the range of 0 to 1 on their way, so whatever takes the share
// must bear that.
constexpr Ease inBack = curve<QEasingCurve::InBack>;
constexpr Ease outBack = curve<QEasingCurve::OutBack>;
constexpr Ease inOutBack = curve<QEasingCurve::InOutBack>;
constexpr Ease outElastic = curve<QEasingCurve::OutElastic>;
constexpr Ease inOutElastic = curve<QEasingCurve::InOutElastic>;
constexpr Ease outBounce = curve<QEasingCurve::OutBounce>;
constexpr Ease inOutBounce = curve<QEasingCurve::InOutBounce>;

// These two end where they started.
double punch(double time);
double shake(double time);

}  // namespace ease
