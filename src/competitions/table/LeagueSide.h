#pragma once

#include "competitions/league/ShownLeague.h"
#include "competitions/table/LeaguePlace.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// Beside the table: which league it is, and where in it the user's club stands. In another league its leaders stand
/// there.
class LeagueSide : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueSideBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(LeaguePlace, place)
  WIDGET(Picture, leagueLevelBadge)
  WIDGET(Label, leagueLevel)
  WIDGET(Label, labelHeader)
  WIDGET(Label, labelSubHeader)
  WIDGET(MainButton, changeLeagueBtn)                             // for a table of the Super League
  Q_PROPERTY(bool hasZones MEMBER hasZones_ NOTIFY changed)       // in another order than the table's they mean nothing
  Q_PROPERTY(QList<QColor> ladder MEMBER ladder_ NOTIFY changed)  // what each place brings, the first one first
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY changed)         // of the club

 public:
  /// The clubs are in their order, the best one first.
  void show(const ShownLeague& league, const std::vector<Zarvo::Club>& clubs, int seasonDay = 0);

 Q_SIGNALS:
  void changed();

 private:
  void showLeague(const ShownLeague& league, int seasonDay);
  void showClub(const Zarvo::Club& club, bool isOwn);

  bool hasZones_ = true;
  QList<QColor> ladder_;
  QColor colour_;
};
