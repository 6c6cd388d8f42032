#pragma once

#include "platform/items/Label.h"
#include "records/Club.h"

/// How high a club plays: "3", "SL2", "PD".
class LeagueBadge : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueBadgeBehaviour)
  WIDGET(Label, level)
  Q_PROPERTY(bool isSuperLeague MEMBER isSuperLeague_ NOTIFY changed)

 public:
  using LeagueType = Zarvo::Club::LeaguelLevelType;

  void show(const Zarvo::Club& club) { show(club.league_type, club.league_division); }
  void show(LeagueType type, int division) {
    level->setText(Zarvo::Club::GetLeagueDivisionText(type, division));
    isSuperLeague_ = type > LeagueType::normal;
    Q_EMIT changed();
  }

 Q_SIGNALS:
  void changed();

 private:
  bool isSuperLeague_ = false;
};
