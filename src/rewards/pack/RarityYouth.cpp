/*
 * Counts players by rarity in a strip of cells. Both entry points find the cell through CellOf()
 * and raise its count; ProcessCard() adds the swoosh.
 */
#include "rewards/pack/RarityYouth.h"

#include "platform/motion/ItemTween.h"

void YouthRarityCell::UpdateCount() {
  count->setText(QString::number(++countInt));
  Q_EMIT lit();
  tween::fadeTo(*buttonGraphics, 1, 0.2);
  // A count during the last pop would otherwise start from a swollen cell.
  tweens().cancel(*this);
  setLocalScale(1);
  tween::scaleTo(*this, 1.4, 0.6).ease(ease::punch);
}

void YouthRarityCell::ActivateSwoosh() {
  theSwoosh->setActive(false);  // it may still be under way
  theSwoosh->setActive(true);
}

YouthRarityCell* RarityYouth::CellOf(int rarity) const {
  // Prepending reverses the children, which lie rarest first, so rarity 0 is the last child. A
  // rarity without a cell gives null.
  QList<YouthRarityCell*> found;
  for (QQuickItem* item : cells->childItems()) {
    if (auto* cell = qobject_cast<YouthRarityCell*>(item)) found.prepend(cell);
  }
  return found.value(rarity);
}

void RarityYouth::ProcessCard(int rarity) {
  ProcessBonusModalCard(rarity);
  if (YouthRarityCell* cell = CellOf(rarity)) cell->ActivateSwoosh();
}

void RarityYouth::ProcessBonusModalCard(int rarity) {
  if (YouthRarityCell* cell = CellOf(rarity)) cell->UpdateCount();
}
