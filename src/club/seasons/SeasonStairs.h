#pragma once

#include "club/seasons/ClubSeason.h"

/// A club's way from league to league: a step for each season, the running one at the right. What was won stands on it.
class SeasonStairs : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SeasonStairsBehaviour)
  Q_PROPERTY(QStringList levels MEMBER levels_ NOTIFY changed)
  Q_PROPERTY(QList<double> heights MEMBER heights_ NOTIFY changed)  // 0 to 1
  Q_PROPERTY(QStringList prizes MEMBER prizes_ NOTIFY changed)      // pictures

 public:
  void show(const std::vector<ClubSeason>& seasons);

 Q_SIGNALS:
  void changed();

 private:
  QStringList levels_, prizes_;
  QList<double> heights_;
};
