/*
 * Fills one table row with a player's skills, the circle for his top skill and his price, which is
 * 0 without an offer.
 */
#include "market/results/AttributesCellView.h"

#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "ui/effects/Shaking.h"

void AttributesCellView::SetData(const AttributeScrollerData& row) {
  const Zarvo::Player& player = row.playerData;
  showPlayer(row);
  showSkills(*skills, player);
  playerSkillCircle->SetupSkillCircle(player.FieldPosToInt(), player.TopSkillValue(), false,
                                      CircleSkill::Scale::PLAYER);
  // A shake still running on the tag has to end before the new price is written.
  ZarvoHelper::StopShaking(*priceTag);
  const qint64 price = player.transfer ? player.transfer->price : 0;
  priceTag->setText(SpriteHelper::CASH_NOTES + UtilityFunctions::CashToString(double(price), true));
}
