#pragma once

#include "competitions/champions/ChampionsLeagueReply.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/lists/Scroller.h"

/// A group: its captains in the order of the table, the table, and its twelve matches. All slides of the page share it;
/// it goes where the user is.
class ChampionsLeagueGroupViewScroller : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChampionsLeagueGroupViewScrollerBehaviour)
  WIDGET(TeamFigures, first)
  WIDGET(TeamFigures, second)
  WIDGET(TeamFigures, third)
  WIDGET(TeamFigures, fourth)
  WIDGET(Scroller, table)
  WIDGET(SceneItem, fixtureListHolder)
  WIDGET(Scroller, fixtures)

 public:
  void SetupScroller(SceneItem& slide, const ChampionsGroup& group);

 private:
  void ShowData(const ChampionsGroup& group);
};
