#pragma once

#include <QPointer>

#include "ui/lessons/TutorialHandController.h"

/// The hand of a lesson, which points at one thing at a time and goes with the lesson.
class TutorialHand {
 public:
  ~TutorialHand() { hide(); }

  /// At its middle, or so far from there, and never off the screen.
  void pointAt(const SceneItem& item, QPointF away = {});
  /// From its lower right corner, so that its words can be read.
  void pointBeside(const SceneItem& item) { pointAt(item, cornerOf(item)); }
  static QPointF cornerOf(const SceneItem& item) { return {item.width() / 2 + 6, 6 - item.height() / 2}; }
  /// Moves there as a finger that swipes. The place is measured from the middle of the canvas.
  void swipe(double x, double y, TutorialHandController::TutorialHandState way);
  bool isShown() const { return hand_; }
  void hide();

 private:
  QPointer<TutorialHandController> hand_;
};
