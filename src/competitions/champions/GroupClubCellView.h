/*
 * Pairs the row data of a group's table with the cell that shows it; the cell offers goesOn to QML
 * as a property.
 */
#pragma once

#include "platform/items/Label.h"
#include "records/Club.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct GroupClubRow : ScrollerData {
  Zarvo::Club club;  // with its "league_info"
};

/// A club in the table of a group.
class GroupClubCellView : public CellView, public ScrollerCellView<GroupClubRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(GroupClubCellViewBehaviour)
  WIDGET(ShirtPicture, groupShirt)
  WIDGET(Label, groupViewClubName)
  WIDGET(Label, groupViewClubOwner)
  WIDGET(Label, groupViewGamesPlayed)
  WIDGET(Label, groupViewWin)
  WIDGET(Label, groupViewDraws)
  WIDGET(Label, groupViewLosses)
  WIDGET(Label, groupViewGFGA)
  WIDGET(Label, groupViewDifference)
  WIDGET(Label, groupViewPoints)
  Q_PROPERTY(bool goesOn MEMBER goesOn_ NOTIFY shown)  // to the knock-out rounds

 public:
  void SetData(const GroupClubRow& row) override;

 Q_SIGNALS:
  // Emitted at each SetData, even if goesOn keeps its value.
  void shown();

 private:
  // Follows from the row's index, not from the points, so rows must be set in the order of the
  // table.
  bool goesOn_ = false;
};
