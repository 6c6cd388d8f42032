#pragma once

#include <QPointer>

#include "ui/lessons/TutorialHandController.h"

/// The hand of a lesson, which points at one thing at a time and goes with the lesson.
class TutorialHand {
 public:
  ~TutorialHand() { hide(); }

  /// At its middle, or so far from there, and never off the screen.
  void pointAt(const SceneItem& item, QPointF away = {});
  /// So that its words can be read.
  void pointBeside(const SceneItem& item);
  /// Moves as a finger that swipes, just above the item or so far aside.
  void swipeAbove(const SceneItem& item, TutorialHandController::TutorialHandState way, double aside = 0);
  bool isShown() const { return hand_; }
  void hide();

 private:
  QPointer<TutorialHandController> hand_;
};
