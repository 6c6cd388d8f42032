#pragma once

#include "competitions/ladder/LadderRanking.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ShirtPicture.h"

/// A place of the ranking, with what it brings at the end of the season.
class LadderRanksCellView : public CellView, public ScrollerCellView<LadderRanksScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LadderRanksCellViewBehaviour)
  WIDGET(Label, position)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubName)
  WIDGET(Label, managerName)
  WIDGET(Label, leagueLevel)
  WIDGET(Label, points)
  WIDGET(Picture, leagueIcon)
  WIDGET(Picture, rewardImage)
  WIDGET(Label, prize)

 public:
  void SetData(const LadderRanksScrollerData& row) override;
};
