#pragma once

#include "platform/scene/SceneItem.h"

/// An achievement's picture on its medal: dark as long as no level is reached, then bronze, silver, gold.
class AchievementMedal : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AchievementMedalBehaviour)
  Q_PROPERTY(QString icon READ icon NOTIFY changed)
  Q_PROPERTY(int level READ level NOTIFY changed)

 public:
  /// An achievement with a single level goes to gold at once.
  void show(const QString& type, int level, int maxLevel = 3);

  QString icon() const { return icon_; }
  int level() const { return level_; }

 Q_SIGNALS:
  void changed();

 private:
  QString icon_ = "achievements/00";
  int level_ = 0;
};
