#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "records/MatchClub.h"

/// A club as it is announced before its match: name, manager with his reputation, and the league it comes from.
class OpeningClub : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(OpeningClubBehaviour)
  WIDGET(Label, teamNameLabel)
  WIDGET(Label, managerLabel)
  WIDGET(Picture, teamReputationImage)
  WIDGET(Label, teamReputationText)
  WIDGET(Picture, levelObj)
  WIDGET(Label, level)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY shown)

 public:
  void show(const Zarvo::Club& club, const Zarvo::Club& opponent);

 Q_SIGNALS:
  void shown();

 private:
  QColor colour_;
};
