#pragma once

#include "competitions/table/LeaguePlace.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/FormBox.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct LeagueTableCellData : ScrollerData {
  int position = 0;
  LeagueZone zone = LeagueZone::Stay;
  Zarvo::Club club;
};

/// A club in the table of its league: its place, its matches and goals, the form of its last five matches, its points.
class LeagueTableCellView : public CellView, public ScrollerCellView<LeagueTableCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueTableCellViewBehaviour)
  WIDGET(LeaguePlace, place)
  WIDGET(ShirtPicture, shirtTexture)
  WIDGET(Label, clubNameLabel)
  WIDGET(Label, clubOwnerLabel)
  WIDGET(Label, goalPointsLabel)  // the matches played
  WIDGET(Label, winsLabel)
  WIDGET(Label, drawsLabel)
  WIDGET(Label, lossesLabel)
  WIDGET(Label, goalsForGoalsAgainstLabel)
  WIDGET(Label, goalDifferenceLabel)
  WIDGET(FormBox, rec1)
  WIDGET(FormBox, rec2)
  WIDGET(FormBox, rec3)
  WIDGET(FormBox, rec4)
  WIDGET(FormBox, rec5)
  WIDGET(Label, playedLabel)  // the points

 public:
  void SetData(const LeagueTableCellData& row) override;
};
