#include "match_screens/opening/OpeningManager.h"

#include "ui/widgets/clubs/LogoHelper.h"

void OpeningManager::show(const Zarvo::Club& club) {
  const QString user = QString::number(club.userId);
  LogoHelper& faces = LogoHelper::Instance();
  // ProfilePicture loads only what is visible; this one slides in soon.
  if (!faces.pictures.get(user)) faces.GetLogoFromServer(user, {});
  managerInfoProfilePicture->SetPicture(user);
  const int world = club.ranks ? club.ranks->world : 0;
  worldRankLabel->setText(world > 0 ? QString::number(world) : club.ranks ? QString::number(club.id) : "-");
}
