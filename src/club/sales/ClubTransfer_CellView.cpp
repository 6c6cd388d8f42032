#include "club/sales/ClubTransfer_CellView.h"

#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "ui/players/SkillCircleSetup.h"

void ClubTransfer_CellView::SetData(const ClubTransfer_ScrollerData& row) {
  const auto& [player, price, time] = row.sale;
  playerProfileTexture->SetTexture(player);
  playerNameText->setPlainText(player.name.fullName);
  SkillCircleSetup::SetSkillCirclesFixed(player.skillSum.SkillSumArray(),
                                         {defenseCircle, midCircle, attackCircle, keeperCircle},
                                         CircleSkill::Scale::PLAYER);
  soldAmountText->setText(SpriteHelper::CASH_NOTES + UtilityFunctions::CashToString(double(price), false));
  calIcon->SetDay(time);
}
