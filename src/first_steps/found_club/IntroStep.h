#pragma once

#include "platform/scene/SceneItem.h"

/// How far the founding of a club has come: country, name, kit.
class IntroStep : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(IntroStepBehaviour)
  Q_PROPERTY(int step READ step NOTIFY stepChanged)

 public:
  explicit IntroStep(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  int step() const { return step_; }
  void SetStep(int step) {
    step_ = step;
    Q_EMIT stepChanged();
  }

 Q_SIGNALS:
  void stepChanged();

 private:
  int step_ = 0;
};
