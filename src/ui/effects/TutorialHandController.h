#pragma once

#include "platform/scene/SceneItem.h"

/// The hand of the tutorial, which shows what a finger would do here.
class TutorialHandController : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TutorialHandControllerBehaviour)
  WIDGET(SceneItem, hand)

 public:
  enum class TutorialHandState { CLICK, SWIPE_RIGHT, SWIPE_LEFT, LONG_PRESS_ON_TACTICS, LONG_PRESS_TWEEN_TACTICS };

  explicit TutorialHandController(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void SetupHand(TutorialHandState state);

  /// A hand above the page, measured from the middle of the canvas. To remove it, take it off the effects layer.
  static TutorialHandController* SpawnTutorialHand(double x, double y, TutorialHandState state);
};
