/*
 * Shows one manager in a place, or spreads a list of them over several places. The id that show()
 * keeps is the one that a later tap opens.
 */
#include "fans/support/FanManager.h"

#include "account/OwnClub.h"
#include "platform/scene/childrenOf.h"
#include "ui/navigation/goTo.h"

void FanManager::show(const Zarvo::Club& club) {
  clubId_ = club.id;
  isOwn_ = club.id == ownClub().id;
  picture->SetPicture(club.userId);
  managerName->setPlainText(club.managerName.isEmpty() ? "N/A" : club.managerName);
  badge->setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(club.league_type));
  leagueLevel->setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
  Q_EMIT shown();
}

void FanManager::showAll(const QQuickItem& places, const std::vector<Zarvo::Club>& clubs) {
  // With five places and two clubs the last three places are switched off; clubs beyond the last
  // place are left out.
  std::size_t next = 0;
  for (FanManager* place : childrenOf<FanManager>(places)) {
    place->setActive(next < clubs.size());
    if (place->isActive()) place->show(clubs[next++]);
  }
}

void FanManager::pointerClick(const PointerEvent&) { goToClub(clubId_); }
