#include "squad/lists/AdvancedCellView.h"

void AdvancedCellView::SetData(const AdvancedScrollerData& row) {
  ShowPlayer(row);
  ShowSkills(*skills, row.playerData);
}
