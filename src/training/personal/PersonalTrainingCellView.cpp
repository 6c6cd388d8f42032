/*
 * Fills a cell from a row, setting each widget on every call so that nothing of a former row
 * stays.
 */
#include "training/personal/PersonalTrainingCellView.h"

#include "core/util/SpriteHelper.h"
#include "training/personal/customTrainingWords.h"

void PersonalTrainingCellView::SetData(const PersonalTrainingData& row) {
  const Zarvo::Player& player = row.player;
  playerProfileTexture->SetTexture(player);
  playerNameText->setPlainText(player.name.shortName);
  qualities->show(player);
  const bool canTrain = !player.trainingBlocked && row.price >= 0;
  priceText->setText(canTrain ? SpriteHelper::CREDIT_PRICE + QString::number(row.price) : noTrainingWords(player));
  homegrownMark->setActive(canTrain && player.trainingCostHomegrown >= 0);
  isEven_ = row.isEven;
  isChosen_ = row.isChosen;
  // Plain assignments tell QML nothing; one signal after both covers both properties.
  Q_EMIT changed();
}
