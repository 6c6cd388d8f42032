#include "market/results/AttributesCellView.h"

#include "core/util/SpriteHelper.h"
#include "core/util/UtilityFunctions.h"
#include "platform/motion/Tween.h"

void AttributesCellView::SetData(const AttributeScrollerData& row) {
  const Zarvo::Player& player = row.playerData;
  ShowPlayer(row);
  ShowSkills(*skills, player);
  playerSkillCircle->SetupSkillCircle(player.FieldPosToInt(), player.topSkillValue(), false,
                                      CircleSkill::Scale::PLAYER);
  // The price of the last player in this row may still be falling.
  tweens().cancel(*priceTag);
  tweens().cancelCalls(*priceTag);
  priceTag->setLocalPosition({0, 0});
  const qint64 price = player.transfer ? player.transfer->price : 0;
  priceTag->setText(SpriteHelper::CASH_NOTES + UtilityFunctions::CashToString(double(price), true));
}
