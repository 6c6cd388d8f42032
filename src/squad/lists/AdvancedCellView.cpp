#include "squad/lists/AdvancedCellView.h"

#include "ui/players/SkillNumbers.h"

void AdvancedCellView::SetData(const AdvancedScrollerData& row) {
  ShowPlayer(row);
  std::size_t skill = 0;
  for (QQuickItem* item : skills->childItems()) {
    if (auto* number = qobject_cast<SkillNumbers*>(item)) number->SetSkill(row.playerData.skills[skill++]);
  }
}
