/*
 * Copies a player's data into the widgets of his row.
 */
#include "squad/lists/SquadCellView.h"

void SquadCellView::ShowPlayer(const SquadRow& row) {
  const Zarvo::Player& player = row.playerData;
  playerProfileTexture->SetTexture(player);
  firstName->setPlainText(player.name.firstName);
  playerNameText->setPlainText(player.name.lastName);
  playerAgeText->setText(QString::number(player.age.ageInYears));
  retiringObj->setActive(player.is_retired());
  // A rarity outside 0 to 6 becomes the nearer end, so 9 counts as 6.
  rarity_ = std::clamp(player.rarity, 0, 6);
  isEven_ = row.isEven;
  Q_EMIT changed();
}
