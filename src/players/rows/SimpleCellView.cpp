#include "players/rows/SimpleCellView.h"

#include "players/ratingText.h"
#include "ui/players/SkillCircleSetup.h"

void SimpleCellView::SetData(const SimpleScrollerData& row) {
  showPlayer(row);
  SkillCircleSetup::SetSkillCirclesFixed(row.playerData.skillSum.SkillSumArray(),
                                         {defenseCircle, midCircle, attackCircle, keeperCircle},
                                         CircleSkill::Scale::PLAYER);
  const auto season = row.playerData.stats.value_or(Zarvo::Player::Stats());
  gamesPlayedText->setText(QString::number(season.matches));
  goalText->setText(QString::number(season.goals));
  assistText->setText(QString::number(season.assists));
  manOfMatchText->setText(QString::number(season.mom));
  averageRatingText->setText(ratingText(season.avg_rating, season.display_avg_rating));
  cardsText->setText(QString::number(season.cards));
}
