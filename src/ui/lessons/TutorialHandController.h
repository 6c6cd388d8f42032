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
  /// From its lower right corner, or from above where there is no room, so that its words can be read.
  void PointBeside(const SceneItem& item);

  /// Shows a swipe just above the item, or so far aside. The item is chosen so that the hand covers neither people nor
  /// words on its way: mostly the button that does the same.
  void SwipeAbove(const SceneItem& item, TutorialHandState way, double aside = 0);

  /// What the finger touches, in the world.
  QPointF Fingertip() const { return worldPosition() + QPointF(-34, hand->turn().x() == 0 ? 34 : -34); }

  /// A hand above the page. To remove it, take it off the effects layer.
  static TutorialHandController* SpawnTutorialHand();

  void componentComplete() override;

 private:
  void ShowAt(const SceneItem& item, QPointF away, TutorialHandState state);
  void Follow();

  QPointer<const SceneItem> item_;
  QPointF away_;
  double reach_ = 0;  // to either side of its place
  bool isBeside_ = false;
};
