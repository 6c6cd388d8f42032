/*
 * Pairs the data of one transfer row with the view that draws it: the scroller holds
 * LeagueTransferCellData objects and hands them to SetData, which fills the widgets declared here.
 */
#pragma once

#include "competitions/transfers/LeagueTransfersReply.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/players/CircleSkill.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

// Holds its own copy of the transfer, so a row does not depend on the reply it came from.
struct LeagueTransferCellData : ScrollerData {
  // Taken by value and moved in: a caller that is done with its transfer can move it here without
  // any copy being made.
  explicit LeagueTransferCellData(LeagueTransfer made) : transfer(std::move(made)) {}
  LeagueTransfer transfer;
};

/// A transfer: who, where to, for how much, and how good he is.
class LeagueTransferCellView : public CellView, public ScrollerCellView<LeagueTransferCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueTransferCellViewBehaviour)
  WIDGET(PhotoShootRequester, playerProfileTexture)
  WIDGET(Label, playerNameText)
  WIDGET(ShirtPicture, shirtTexture)
  WIDGET(Label, clubNameText)
  WIDGET(Label, soldAmountText)
  WIDGET(CircleSkill, defenseCircle)
  WIDGET(CircleSkill, midCircle)
  WIDGET(CircleSkill, attackCircle)
  WIDGET(CircleSkill, keeperCircle)

 public:
  void SetData(const LeagueTransferCellData& row) override;
};
