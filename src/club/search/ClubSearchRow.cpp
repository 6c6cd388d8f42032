#include "club/search/ClubSearchRow.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "platform/items/RichText.h"

void ClubSearchRow::SetData(const ClubSearchData& row) {
  const Zarvo::Club& club = row.club;
  profilePic->SetPicture(club.userId);
  shirt->setKit(club.kit);
  teamName->setText(RichText::plain(club.nameMed) + InlineFlags::getFlag(club.country));
  managerName->setPlainText(club.managerName);
  league->show(club);
  worldRank->setText(UtilityFunctions::FormatNumber(club.ranks.value_or(Zarvo::Club::Rank()).world));
  setOwn(club.id == ownClub().id);
}
