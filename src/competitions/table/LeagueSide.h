#pragma once

#include "competitions/league/ShownLeague.h"
#include "competitions/table/LeagueTableCellView.h"
#include "home/TeamFigures.h"
#include "platform/items/Picture.h"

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
  Q_PROPERTY(QList<QColor> ladder MEMBER ladder_ NOTIFY changed)  // what each place brings, the first one first
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY changed)         // of the club

 public:
  explicit LeagueSide(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Show(const ShownLeague& league, const std::vector<LeagueTableCellData>& table, int seasonDay);

 Q_SIGNALS:
  void changed();

 private:
  void ShowLeague(const ShownLeague& league, int seasonDay);
  void ShowClub(const LeagueTableCellData& club, bool isOwn);

  QList<QColor> ladder_;
  QColor colour_;
};
