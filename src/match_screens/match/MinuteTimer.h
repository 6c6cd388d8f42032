#pragma once

#include "match/MatchPlayback.h"
#include "ui/widgets/Countup.h"

/// For makers: how long the match has been at its minute, and how long the last ones took and were to take.
class MinuteTimer : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MinuteTimerBehaviour)
  WIDGET(Countup, running)
  WIDGET(Label, past)

 public:
  void follow(MatchPlayback& match);

 private:
  void beginMinute(int minute, double length);

  int minute_ = 0;
  double length_ = 0;  // seconds that the server gives it; 0 when it says nothing
  QStringList told_;
};
