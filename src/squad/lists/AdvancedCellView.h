#pragma once

#include "players/rows/PlayerCellView.h"

struct AdvancedScrollerData : PlayerRow {
  using PlayerRow::PlayerRow;
};

/// A player's ten skills.
class AdvancedCellView : public PlayerCellView, public ScrollerCellView<AdvancedScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(AdvancedCellViewBehaviour)
  WIDGET(QQuickItem, skills)  // holds a place for each

 public:
  void SetData(const AdvancedScrollerData& row) override;
};

struct GoalkeeperHeadData : ScrollerData {};

/// Stands above the goalkeepers, whose skills have other names.
class GoalkeeperHeadCellView : public CellView, public ScrollerCellView<GoalkeeperHeadData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(GoalkeeperHeadCellViewBehaviour)

 public:
  void SetData(const GoalkeeperHeadData&) override {}
};
