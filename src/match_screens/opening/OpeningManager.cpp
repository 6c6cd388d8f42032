#include "match_screens/opening/OpeningManager.h"

#include "core/config/ConfigManager.h"
#include "core/util/InlineFlags.h"
#include "core/util/ZarvoHelper.h"
#include "platform/items/RichText.h"
#include "ui/widgets/clubs/LogoHelper.h"

void OpeningManager::Show(const Zarvo::Club& club) {
  const QString user = QString::number(club.userId);
  LogoHelper& faces = LogoHelper::Instance();
  if (!faces.pictures.Get(user)) faces.GetLogoFromServer(user, {});  // he waits outside, and is seen in a moment
  managerInfoProfilePicture->SetPicture(user);
  managerInfoName->setText(RichText::plain(club.managerName) + InlineFlags::getFlag(club.country));
  const auto rank = ZarvoHelper::GetManagerRankTypeFromReputationLevel(club.ManagerReputationLevel);
  managerReputationIcon->setSprite(ConfigManager::Instance().iconsConfig.GetRankSpriteFromRank(int(rank)));
  managerReputationText->setText(club.ManagerReputationString());
  const int world = club.ranks ? club.ranks->world : 0;
  worldRankLabel->setText(world > 0 ? QString::number(world) : club.ranks ? QString::number(club.id) : "-");
}
