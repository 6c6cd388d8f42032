#include "fans/rankings/FanSectionGlobalRankCellView.h"

#include "account/OwnClub.h"
#include "core/config/ConfigManager.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "fans/support/fanReply.h"
#include "platform/items/RichText.h"

void FanSectionGlobalRankCellView::SetData(const FanSectionGlobalRankCellData& row) {
  const Zarvo::Franchise& club = row.franchise;
  clubPosition->setText(QString::number(row.pos));
  shirt->setKit(club.kit);
  clubNameLabel->setText(RichText::plain(club.name) + InlineFlags::getFlag(club.country));
  clubActiveManagers->setText(fansCount(club.reputation));
  clubWins->setText(UtilityFunctions::FormatExactly(club.won));
  clubDraws->setText(UtilityFunctions::FormatExactly(club.draw));
  clubTotalScore->setText(row.chestRarity > 0 ? UtilityFunctions::FormatExactly(club.fan_score)
                                              : UtilityFunctions::FormatNumber(club.fan_score, 2));
  chest->setActive(row.chestRarity > 0);
  if (row.chestRarity > 0) chest->setSprite(ConfigManager::Instance().rarityConfig.GetChest(row.chestRarity));
  setOwn(club.id == ownClub().franchiseId);
}
