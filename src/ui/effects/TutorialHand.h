#pragma once

#include <QPointer>

#include "ui/effects/TutorialHandController.h"

/// The hand of a lesson, which points at one thing at a time and goes with the lesson.
class TutorialHand {
 public:
  ~TutorialHand() { hide(); }

  void pointAt(const SceneItem& item);
  void hide();

 private:
  QPointer<TutorialHandController> hand_;
};
