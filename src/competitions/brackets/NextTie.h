#pragma once

#include "records/Fixture.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// What the user's club plays next in a cup: the round, the time until kick-off, and the way there.
class NextTie : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(NextTieBehaviour)
  WIDGET(Label, round)
  WIDGET(Countdown, kickOff)
  WIDGET(MainButton, buttonMatch)

 public:
  void show(const QString& roundName, const Zarvo::Fixture& match);
};
