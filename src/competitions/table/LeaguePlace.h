#pragma once

#include "competitions/table/LeagueZone.h"
#include "platform/scene/SceneItem.h"

/// A place in the table, on the colour of its zone, and the sign of what it brings: a cup, up, staying, down.
class LeaguePlace : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeaguePlaceBehaviour)
  Q_PROPERTY(int number MEMBER number_ NOTIFY changed)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY changed)
  Q_PROPERTY(QString mark MEMBER mark_ NOTIFY changed)
  Q_PROPERTY(bool isSign MEMBER isSign_ NOTIFY changed)  // a mark without colours of its own

 public:
  static QColor colourOf(LeagueZone zone);

  void show(int number, LeagueZone zone);

 Q_SIGNALS:
  void changed();

 private:
  int number_ = 0;
  QColor colour_;
  QString mark_;
  bool isSign_ = false;
};
