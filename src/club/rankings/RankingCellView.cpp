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
  const bool isManager = row.what != RankedClub::What::Club, hasReputation = row.what == RankedClub::What::Manager;
  const QString name = RichText::plain(club.name) + InlineFlags::getFlag(isManager ? QString() : club.country);
  const QString manager = RichText::plain(ZarvoHelper::GetShortenedManagerName(club.managerName, 30)) +
                          InlineFlags::getFlag(isManager ? club.managerCountry : QString());
  firstLine->setText(isManager ? manager : name);
  secondLine->setText(isManager ? name : manager);
  league->show(club);

  shirt->setActive(!isManager);
  managerFrame->setActive(isManager);
  teamShirt->setActive(isManager);
  strength->setActive(!hasReputation);
  reputation->setActive(hasReputation);
  (isManager ? teamShirt : shirt)->setKit(club.kit);
  if (isManager) managerPicture->SetPicture(club.userId);
  if (hasReputation) {
    const ManagerRankType rank = ZarvoHelper::GetManagerRankTypeFromReputationLevel(club.ManagerReputationLevel);
    reputationBadge->setSprite(ConfigManager::Instance().iconsConfig.GetRankSpriteFromRank(int(rank)));
    reputationName->setText(ZarvoHelper::GetManagerRankTextFromManagerType(rank));
  } else {
    SkillCircleSetup::ShowStrength(club, {goalKeeperSkill, defenseSkill, midfieldSkill, attackSkill},
                                   SkillCircleSetup::Discs::Strongest);
  }
  setOwn(club.id == ownClub().id);
}
