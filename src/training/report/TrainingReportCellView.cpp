/*
 * Fills one row of the training report from a player, setting the labels directly and handing the
 * rest to QML through properties.
 */
#include "training/report/TrainingReportCellView.h"

#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "training/result/TrainedSquad.h"
#include "ui/players/SkillNumbers.h"

void TrainingReportCellView::SetData(const TrainingReportCellData& row) {
  const Zarvo::Player& player = row.player;
  playerProfileTexture->SetTexture(player);
  playerNameText->setPlainText(player.name.shortName);
  playerAgeText->setText(QString::number(player.age.ageInYears));
  playerYears->setText(translations().counted("Players/Age/years.abbreviation", "[years]", player.age.ageInYears));
  const int total = totalGain(player);
  totalGainText->setText(total > 0 ? "+" + QString::number(total) + SpriteHelper::TRAINING_GAIN : QString());
  qualities->show(player);
  qualities->showGains(gainedSums(player));
  std::size_t skill = 0;
  // The index moves on only for children that are SkillNumbers, so other items may stand between
  // them, but they must follow the order of the skills and not outnumber them.
  for (QQuickItem* item : skills->childItems()) {
    if (auto* number = qobject_cast<SkillNumbers*>(item)) number->SetSkill(player.skills[skill++]);
  }
  const auto gains = player.trainingGains.value_or(Zarvo::Player::Skills());
  skillGains_ = QList<int>(gains.begin(), gains.end());
  isEven_ = row.isEven;
  showsSkills_ = row.showsSkills;
  // One signal serves all three properties, so it comes after the last of them is set.
  Q_EMIT changed();
}
