#include "players/rows/PlayerCellView.h"

#include "ui/players/SkillNumbers.h"

void PlayerCellView::showPlayer(const PlayerRow& row) {
  const Zarvo::Player& player = row.playerData;
  playerProfileTexture->SetTexture(player);
  firstName->setPlainText(player.name.firstName);
  playerNameText->setPlainText(player.name.lastName);
  playerAgeText->setText(QString::number(player.age.ageInYears));
  retiringObj->setActive(player.IsRetired());
  rarity_ = std::clamp(player.rarity, 0, 6);
  isEven_ = row.isEven;
  Q_EMIT changed();
}

void PlayerCellView::showSkills(const QQuickItem& cells, const Zarvo::Player& player) {
  std::size_t skill = 0;
  for (QQuickItem* item : cells.childItems()) {
    if (auto* number = qobject_cast<SkillNumbers*>(item)) number->SetSkill(player.skills[skill++]);
  }
}
