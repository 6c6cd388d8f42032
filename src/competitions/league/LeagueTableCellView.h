#pragma once

#include "competitions/league/LeagueZone.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct LeagueTableCellData : ScrollerData {
  int position = 0;
  LeagueZone zone = LeagueZone::Stay;
  Zarvo::Club club;
};

/// A club in the table of its league: its place on the colour of what it brings, its results and points.
class LeagueTableCellView : public CellView, public ScrollerCellView<LeagueTableCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueTableCellViewBehaviour)
  WIDGET(Label, positionLabel)
  WIDGET(ShirtPicture, shirtTexture)
  WIDGET(Label, clubNameLabel)
  WIDGET(Label, clubOwnerLabel)
  WIDGET(Label, goalPointsLabel)
  WIDGET(Label, resultsLabel)
  WIDGET(Label, goalsForGoalsAgainstLabel)
  WIDGET(Label, goalDifferenceLabel)
  WIDGET(Label, playedLabel)
  Q_PROPERTY(bool isOwn MEMBER isOwn_ NOTIFY shown)
  Q_PROPERTY(QColor zone MEMBER zone_ NOTIFY shown)

 public:
  explicit LeagueTableCellView(QQuickItem* parent = nullptr) : CellView(parent) {}

  void SetData(const LeagueTableCellData& row) override;

 Q_SIGNALS:
  void shown();

 private:
  bool isOwn_ = false;
  QColor zone_;
};
