#pragma once

#include "platform/scene/SceneItem.h"

/// How many matches were won, drawn and lost, as a bar in three parts.
class MatchShares : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchSharesBehaviour)
  Q_PROPERTY(int won MEMBER won_ NOTIFY changed)
  Q_PROPERTY(int drawn MEMBER drawn_ NOTIFY changed)
  Q_PROPERTY(int lost MEMBER lost_ NOTIFY changed)

 public:
  void show(int won, int drawn, int lost) {
    won_ = won;
    drawn_ = drawn;
    lost_ = lost;
    Q_EMIT changed();
  }

 Q_SIGNALS:
  void changed();

 private:
  int won_ = 0, drawn_ = 0, lost_ = 0;
};
