/*
 * Fills the labels of this side from one player record and picks the translation term for his
 * development.
 */
#include "players/card/ContractSide.h"

#include "core/util/Numbers.h"
#include "records/PlayerKind.h"

void ContractSide::GenerateDetailsPage(const Zarvo::Player& player) {
  using UtilityFunctions::FormatNumber;
  title->setTerm(ZarvoHelper::GetPlayerTypeI2LKey(int(player.type_int)));
  development->setTerm(DevelopmentTerm(player));

  // What he has gained plus what is left is the whole: 30 gained and 90 left make 120, a share of
  // 0.25. A whole of 0 gives the share 0 instead of a division by zero.
  const qint64 most = player.potentialCurrent + player.potentialLeft;
  experience->setText(FormatNumber(player.potentialCurrent) + " / " + FormatNumber(most));
  experienceShare_ = most > 0 ? double(player.potentialCurrent) / double(most) : 0;
  Q_EMIT experienceShareChanged();

  value->setText(FormatNumber(player.sellPrice));
  wage->setText(UtilityFunctions::CashToString(player.wage, false));
  playerId->setText("ID " + QString::number(player.id));
}

QString ContractSide::DevelopmentTerm(const Zarvo::Player& player) {
  constexpr int oldestWonderkid = 19, leastRarity = 5;
  if (player.developmentLevel == 2) return "Playerss/Bloom/normal";
  if (player.developmentLevel != 1) return "Players/Bloom/late";
  // Both limits are inclusive: at level 1, age 19 with rarity 5 is a wonderkid; age 20 or rarity 4
  // is not.
  const bool isWonderkid = player.age.ageInYears <= oldestWonderkid && player.rarity >= leastRarity;
  return isWonderkid ? "Players/Bloom/early_wonderkid" : "Players/Bloom/early";
}
