#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>

#include "platform/scene/SceneItem.h"

/// A card in the hand: it grows in, sways, and turns between its sides. It is edge-on when its sides change places, so
/// that each side is an item of its own. What lies on it turns with it, in perspective.
class TurningCard : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double tilt READ tilt NOTIFY tiltChanged)

 public:
  static constexpr double growTime = 0.45;  // seconds
  static constexpr double halfTurnTime = 0.2;
  static constexpr double exitTime = 0.2;

  void growIn();
  /// Swings gently a few times, or until the card is turned.
  void sway();
  /// One side on (1) or back (-1). At the moment in which nothing can be seen, the sides are changed.
  void turnOver(int direction, std::function<void()> changeSides, std::function<void()> onEnd);
  void shrinkAway(std::function<void()> onEnd);

  bool isTurning() const { return isTurning_; }
  /// Degrees about the upright axis: light runs over the foil with it.
  double tilt() const { return turn().y(); }

 Q_SIGNALS:
  void tiltChanged();

 private:
  void setTilt(double degrees);

  bool isTurning_ = false;
};
