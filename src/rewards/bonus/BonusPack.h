#pragma once

#include "platform/items/Label.h"
#include "presentation3d/things/PrizeModel.h"

/// One of several rewards: the thing, and how much of it.
class BonusPack : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BonusPackBehaviour)
  WIDGET(PrizeModel, model)
  WIDGET(Label, label)

 public:
  void Pop(const QString& text, int grade = 0);
};
