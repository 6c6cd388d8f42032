/*
 * Fills a row with the player and then his skills.
 */
#include "squad/lists/AdvancedCellView.h"

void AdvancedCellView::SetData(const AdvancedScrollerData& row) {
  showPlayer(row);
  showSkills(*skills, row.playerData);
}
