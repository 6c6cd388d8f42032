#pragma once

#include <QStringList>

#include "platform/scene/SceneItem.h"

/// Seven levels as a staircase, with what each of them brings. Gold is reached, green comes next.
class LevelStairs : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LevelStairsBehaviour)
  Q_PROPERTY(QStringList gains READ gains NOTIFY changed)
  Q_PROPERTY(int level READ level NOTIFY changed)
  Q_PROPERTY(bool canRise READ canRise NOTIFY changed)

 public:
  void Show(const QStringList& gains, int level, bool canRise) {
    gains_ = gains;
    level_ = level;
    canRise_ = canRise;
    Q_EMIT changed();
  }
  QStringList gains() const { return gains_; }
  int level() const { return level_; }
  bool canRise() const { return canRise_; }

 Q_SIGNALS:
  void changed();

 private:
  QStringList gains_;
  int level_ = 0;
  bool canRise_ = false;
};
