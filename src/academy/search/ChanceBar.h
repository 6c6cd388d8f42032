#pragma once

#include "platform/scene/SceneItem.h"

/// A chance in per cent. What an offer adds to it is golden.
class ChanceBar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChanceBarBehaviour)
  Q_PROPERTY(double chance MEMBER chance_ NOTIFY changed)
  Q_PROPERTY(double raisedChance MEMBER raisedChance_ NOTIFY changed)

 public:
  void show(double chance, double raisedChance) {
    chance_ = chance;
    raisedChance_ = raisedChance;
    Q_EMIT changed();
  }

 Q_SIGNALS:
  void changed();

 private:
  double chance_ = 0, raisedChance_ = 0;
};
