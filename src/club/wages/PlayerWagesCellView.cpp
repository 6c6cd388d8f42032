#include "club/wages/PlayerWagesCellView.h"

#include "core/util/Numbers.h"

void PlayerWagesCellView::SetData(const PlayerWagesData& row) {
  const Zarvo::Player& player = row.playerData;
  playerProfileTexture->SetTexture(player);
  playerNameText->setPlainText(player.name.fullName);
  playerWageDayText->setText(UtilityFunctions::CashToString(double(player.wage), false));
  playerWageSeasonText->setText(UtilityFunctions::CashToString(double(player.wagePerSeason), false));
  rarity_ = std::clamp(player.rarity, 0, 6);
  share_ = row.share;
  isEven_ = row.isEven;
  Q_EMIT changed();
}
