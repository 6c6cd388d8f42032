#include "players/card/TurningCard.h"

#include <cmath>
#include <numbers>

#include "platform/motion/ItemTween.h"
#include "platform/scene/Look.h"

namespace {
constexpr double swayAngle = 14;  // degrees
constexpr double swayTime = 4;    // seconds, there and back
}  // namespace

void TurningCard::setTilt(double degrees) {
  setTurn(QVector3D(0, float(degrees), 0));
  Q_EMIT tiltChanged();
}

void TurningCard::growIn() {
  setLocalScale(0);
  tween::scaleTo(*this, 1, growTime).ease(ease::outBack);
}

void TurningCard::sway() {
  constexpr double circle = 2 * std::numbers::pi;
  tween::value(*this, 0, Look::calls() * circle, Look::calls() * swayTime,
               [this](double phase) { setTilt(swayAngle * std::sin(phase)); });
}

void TurningCard::turnOver(int direction, std::function<void()> changeSides, std::function<void()> onEnd) {
  const double edgeOn = 90 * direction;
  const auto write = [this](double degrees) { setTilt(degrees); };
  isTurning_ = true;
  tweens().cancel(*this);
  setLocalScale(1);
  tween::value(*this, tilt(), edgeOn, halfTurnTime, write).ease(ease::inSine).onEnd([=, this] {
    isTurning_ = false;
    changeSides();
    tween::value(*this, -edgeOn, 0, halfTurnTime, write).ease(ease::outBack).onEnd(onEnd);
  });
}

void TurningCard::shrinkAway(std::function<void()> onEnd) {
  tweens().cancel(*this);
  tween::scaleTo(*this, 0, exitTime).ease(ease::inBack).onEnd(std::move(onEnd));
}
