#pragma once

#include "platform/items/Label.h"
#include "stadium/StadiumReply.h"

/// What the whole stadium brings of one kind, in per cent. It runs up when there is more.
class BoostCounter : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BoostCounterBehaviour)
  WIDGET(Label, header)
  WIDGET(Label, value)

 public:
  void Show(Boost boost, double perCent);
  void AnimateStadiumBoostValues(double start, double end);

 private:
  void Write(double perCent);
};
