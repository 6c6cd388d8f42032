#pragma once

#include "club/history/Sale.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/players/CircleSkill.h"
#include "ui/widgets/lists/Scroller.h"
#include "ui/widgets/panels/CalendarIcon.h"

struct ClubTransfer_ScrollerData : ScrollerData {
  explicit ClubTransfer_ScrollerData(Sale made) : sale(std::move(made)) {}
  Sale sale;
};

/// A player who was sold: how good he is, for how much he went, and when.
class ClubTransfer_CellView : public CellView, public ScrollerCellView<ClubTransfer_ScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubTransfer_CellViewBehaviour)
  WIDGET(PhotoShootRequester, playerProfileTexture)
  WIDGET(Label, playerNameText)
  WIDGET(CircleSkill, defenseCircle)
  WIDGET(CircleSkill, midCircle)
  WIDGET(CircleSkill, attackCircle)
  WIDGET(CircleSkill, keeperCircle)
  WIDGET(Label, soldAmountText)
  WIDGET(CalendarIcon, calIcon)

 public:
  void SetData(const ClubTransfer_ScrollerData& row) override;
};
