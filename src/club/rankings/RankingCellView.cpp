#include "club/rankings/RankingCellView.h"

#include "account/OwnClub.h"
#include "core/config/ConfigManager.h"
#include "core/util/InlineFlags.h"
#include "core/util/ManagerRanks.h"
#include "core/util/Names.h"
#include "core/util/Numbers.h"
#include "platform/items/RichText.h"
#include "ui/players/SkillCircleSetup.h"

void RankingCellView::SetData(const RankedClub& row) {
  const Zarvo::Club& club = row.club;
  rankPosition->setText(UtilityFunctions::FormatNumber(club.listRank));
  const QString name = RichText::plain(club.name) + InlineFlags::getFlag(row.isManager ? QString() : club.country);
  const QString manager = RichText::plain(ZarvoHelper::GetShortenedManagerName(club.managerName, 30)) +
                          InlineFlags::getFlag(row.isManager ? club.managerCountry : QString());
  firstLine->setText(row.isManager ? manager : name);
  secondLine->setText(row.isManager ? name : manager);
  league->Show(club);

  shirt->setActive(!row.isManager);
  managerFrame->setActive(row.isManager);
  strength->setActive(!row.isManager);
  reputation->setActive(row.isManager);
  if (row.isManager) {
    const ManagerRankType rank = ZarvoHelper::GetManagerRankTypeFromReputationLevel(club.ManagerReputationLevel);
    managerPicture->SetPicture(club.userId);
    reputationBadge->setSprite(ConfigManager::Instance().iconsConfig.GetRankSpriteFromRank(int(rank)));
    reputationName->setText(ZarvoHelper::GetManagerRankTextFromManagerType(rank));
  } else {
    shirt->SetKit(club.kit);
    SkillCircleSetup::ShowStrength(club, {goalKeeperSkill, defenseSkill, midfieldSkill, attackSkill},
                                   SkillCircleSetup::Discs::Strongest);
  }
  setOwn(club.id == ownClub().id);
}
