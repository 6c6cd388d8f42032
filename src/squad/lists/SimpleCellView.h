/*
 * Declares the list row that shows a player's four circles beside the numbers of his season,
 * filled from one row of data.
 */
#pragma once

#include "squad/lists/SquadCellView.h"
#include "ui/players/CircleSkill.h"

// Adds nothing to SquadRow; as a type of its own it ties the rows to SimpleCellView.
struct SimpleScrollerData : SquadRow {
  using SquadRow::SquadRow;
};

/// A player's qualities and his season.
class SimpleCellView : public SquadCellView, public ScrollerCellView<SimpleScrollerData> {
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
  explicit SimpleCellView(QQuickItem* parent = nullptr) : SquadCellView(parent) {}

  void SetData(const SimpleScrollerData& row) override;
};
