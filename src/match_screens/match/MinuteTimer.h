#pragma once

#include "match/MatchPlayback.h"
#include "ui/widgets/Countup.h"

/// For makers: how long the match has been at its minute, and how long it took to tell the last ones.
class MinuteTimer : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MinuteTimerBehaviour)
  WIDGET(Countup, running)
  WIDGET(Label, past)

 public:
  void Follow(MatchPlayback& match);

 private:
  void BeginMinute(int minute);

  int minute_ = 0;
  QStringList told_;
};
