#pragma once

#include <QPointer>

#include "platform/scene/SceneItem.h"

/// The hand of the tutorial, which shows what a finger would do here.
class TutorialHandController : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TutorialHandControllerBehaviour)
  WIDGET(SceneItem, hand)

 public:
  enum class TutorialHandState { CLICK, SWIPE_RIGHT, SWIPE_LEFT, LONG_PRESS_ON_TACTICS, LONG_PRESS_TWEEN_TACTICS };

  void SetupHand(TutorialHandState state);
  /// Shows a tap, so far from the item's middle. It stays there when the window changes, and never leaves the screen.
  void PointAt(const SceneItem& item, QPointF away = {});

  /// A hand above the page, measured from the middle of the canvas. To remove it, take it off the effects layer.
  static TutorialHandController* SpawnTutorialHand(double x, double y, TutorialHandState state);

  void componentComplete() override;

 private:
  void Follow();

  QPointer<const SceneItem> item_;
  QPointF away_;
};
