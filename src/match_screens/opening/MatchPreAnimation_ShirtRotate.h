#pragma once

#include <cmath>

#include "platform/motion/Tween.h"
#include "presentation3d/items/PlayerModel.h"

/// A club's shirt that sways slowly, so that one sees it is real.
class MatchPreAnimation_ShirtRotate : public PlayerModel {
  Q_OBJECT
  QML_ELEMENT

 public:
  void Rotate(bool rightShirt) {
    constexpr double widest = 10;  // degrees
    TurnTo(rightShirt ? -widest : widest, 5).pingPong();
  }
  void RotateToCenter() { TurnTo(0, 0.5); }

 private:
  Tween& TurnTo(double degrees, double seconds) {
    constexpr double least = 0.25;  // degrees: nobody sees less, and each picture has to be drawn
    const auto face = [this](double now) {
      const double seen = std::round(now / least) * least;
      if (seen != facing()) setFacing(seen);
    };
    tweens().cancel(turning_);
    Tween& turning = tween::value(*this, facing(), degrees, seconds, face);
    turning_ = turning.id();
    return turning.ease(ease::inOutSine);
  }

  Tween::Id turning_ = 0;
};
