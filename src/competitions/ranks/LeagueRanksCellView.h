#pragma once

#include "platform/items/Label.h"
#include "records/Club.h"
#include "ui/players/CircleSkill.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct LeagueRanksScrollerData : ScrollerData {
  int place = 0;
  Zarvo::Club club;
};

/// How strong a club is in each line.
class LeagueRanksCellView : public CellView, public ScrollerCellView<LeagueRanksScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueRanksCellViewBehaviour)
  WIDGET(Label, placeLabel)
  WIDGET(ShirtPicture, shirtTexture)
  WIDGET(Label, clubName)
  WIDGET(Label, managerName)
  WIDGET(Label, leagueLevel)
  WIDGET(CircleSkill, defenseCircle)
  WIDGET(CircleSkill, midCircle)
  WIDGET(CircleSkill, attackCircle)
  WIDGET(CircleSkill, keeperCircle)
  WIDGET(Label, totalLabel)

 public:
  void SetData(const LeagueRanksScrollerData& row) override;
};
