/*
 * Fills the four circles from a player's skill sums, and keeps the gains of a training as a list
 * for QML.
 */
#include "training/TrainedQualities.h"

#include "ui/players/SkillCircleSetup.h"

void TrainedQualities::show(const Zarvo::Player& player) {
  SkillCircleSetup::SetSkillCirclesFixed(player.skillSum.SkillSumArray(),
                                         {defenseCircle, midCircle, attackCircle, keeperCircle},
                                         CircleSkill::Scale::PLAYER);
}

void TrainedQualities::showGains(const Zarvo::Player::SkillSum& gained) {
  const auto sums = gained.SkillSumArray();
  gains_ = QList<int>(sums.begin(), sums.end());
  // Writing the member directly sends no signal, so bindings to gains need this.
  Q_EMIT changed();
}
