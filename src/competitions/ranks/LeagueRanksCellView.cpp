#include "competitions/ranks/LeagueRanksCellView.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "platform/items/RichText.h"
#include "ui/players/SkillCircleSetup.h"

void LeagueRanksCellView::SetData(const LeagueRanksScrollerData& row) {
  const Zarvo::Club& club = row.club;
  placeLabel->setText(QString::number(row.place));
  shirtTexture->setKit(club.kit);
  clubName->setText(RichText::plain(club.name) + InlineFlags::getFlag(club.country));
  managerName->setPlainText(club.managerName);
  leagueLevel->setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
  SkillCircleSetup::ShowStrength(club, {keeperCircle, defenseCircle, midCircle, attackCircle},
                                 SkillCircleSetup::Discs::None);
  totalLabel->setText(UtilityFunctions::FormatNumber(club.strenght.value_or(Zarvo::Club::Strenght()).total()));
  setOwn(club.id == ownClub().id);
}
