#pragma once

#include "platform/items/Label.h"

/// A countdown that starts anew whenever it is shown, and makes way for a button at its end.
class TimerMatches : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TimerMatchesBehaviour)
  WIDGET(Label, timeLeftText)
  WIDGET(SceneItem, timerObject)
  WIDGET(SceneItem, timerButtonObject)

 public:
  static constexpr double START = 80000;  // seconds

  explicit TimerMatches(QQuickItem* parent = nullptr);

  double timeLeftBeforeMatch = START;

 protected:
  void onEnable() override { timeLeftBeforeMatch = START; }

 private:
  void count();
};
