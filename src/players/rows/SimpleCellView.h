#pragma once

#include "players/rows/PlayerCellView.h"
#include "ui/players/CircleSkill.h"

struct SimpleScrollerData : PlayerRow {
  using PlayerRow::PlayerRow;
};

/// A player's qualities and his season.
class SimpleCellView : public PlayerCellView, public ScrollerCellView<SimpleScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SimpleCellViewBehaviour)
  WIDGET(CircleSkill, defenseCircle)
  WIDGET(CircleSkill, midCircle)
  WIDGET(CircleSkill, attackCircle)
  WIDGET(CircleSkill, keeperCircle)
  WIDGET(Label, gamesPlayedText)
  WIDGET(Label, goalText)
  WIDGET(Label, assistText)
  WIDGET(Label, manOfMatchText)
  WIDGET(Label, averageRatingText)
  WIDGET(Label, cardsText)

 public:
  void SetData(const SimpleScrollerData& row) override;
};
