#pragma once

#include "players/rows/PlayerCellView.h"
#include "ui/players/CircleSkill.h"

struct AttributeScrollerData : PlayerRow {
  using PlayerRow::PlayerRow;
};

/// A player on the market: his skills, how good they make him, and his price.
class AttributesCellView : public PlayerCellView, public ScrollerCellView<AttributeScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(AttributesCellViewBehaviour)
  WIDGET(QQuickItem, skills)  // holds a place for each
  WIDGET(CircleSkill, playerSkillCircle)
  WIDGET(Label, priceTag)

 public:
  void SetData(const AttributeScrollerData& row) override;
};
