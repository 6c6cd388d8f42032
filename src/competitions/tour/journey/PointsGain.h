#pragma once

#include "competitions/tour/WorldTourReply.h"
#include "platform/items/Label.h"

/// What the last match has brought: a banner comes by, and its points fly to the total, which counts up.
class PointsGain : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PointsGainBehaviour)
  WIDGET(SceneItem, banner)
  WIDGET(Label, words)
  WIDGET(Label, flyingGain)

 public:
  static constexpr double countTime = 0.6;  // seconds

  /// Told when the points have reached their goal.
  void play(const WorldTour& tour, int gained, SceneItem& goal, std::function<void()> onArrival);
};
