/*
 * Fills one row of the transfer list from its LeagueTransferCellData: the player in his new club's
 * shirt, the club with its flag, the price and the skill circles, and marks the row if the buyer
 * is the user's own club.
 */
#include "competitions/transfers/LeagueTransferCellView.h"

#include "account/OwnClub.h"
#include "competitions/players/PlayerRanking.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "platform/items/RichText.h"
#include "ui/players/SkillCircleSetup.h"

void LeagueTransferCellView::SetData(const LeagueTransferCellData& row) {
  // A structured binding takes the members in the order of their declaration and must name them
  // all, which is why time stands here although the row does not show it. Reordering
  // LeagueTransfer would silently swap price and time.
  const auto& [player, club, price, time] = row.transfer;
  playerProfileTexture->SetTexture(inShirtOf(club, player));
  playerNameText->setPlainText(player.name.fullName);
  shirtTexture->setKit(club.kit);
  // The flag is inline markup, so the name goes through RichText::plain before the two are joined.
  clubNameText->setText(RichText::plain(club.nameMed) + InlineFlags::getFlag(club.country));
  soldAmountText->setText(SpriteHelper::CASH_NOTES + UtilityFunctions::CashToString(double(price), false));
  SkillCircleSetup::SetSkillCirclesFixed(player.skillSum.SkillSumArray(),
                                         {defenseCircle, midCircle, attackCircle, keeperCircle},
                                         CircleSkill::Scale::PLAYER);
  setOwn(club.id == ownClub().id);
}
