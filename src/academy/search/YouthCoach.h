#pragma once

#include "academy/YouthReply.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// When there is nothing to choose, the youth coach speaks: before the first search, which is a present, while all
/// searches rest, and between two seasons.
class YouthCoach : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(YouthCoachBehaviour)
  WIDGET(Label, words)
  WIDGET(SceneItem, welcomeHolder)
  WIDGET(MainButton, buttonWelcomePull)
  WIDGET(SceneItem, postPullTimer)
  WIDGET(Countdown, youthPullTimer)

 public:
  void show(const YouthReply& reply);
};
