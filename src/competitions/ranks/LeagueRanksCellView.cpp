#include "competitions/ranks/LeagueRanksCellView.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "platform/items/RichText.h"

void LeagueRanksCellView::SetData(const LeagueRanksScrollerData& row) {
  const Zarvo::Club& club = row.club;
  placeLabel->setText(QString::number(row.place));
  shirtTexture->SetKit(club.kit);
  clubName->setText(RichText::plain(club.name) + InlineFlags::getFlag(club.country));
  managerName->setPlainText(club.managerName);
  leagueLevel->setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
  const Zarvo::Club::Strenght strength = club.strenght.value_or(Zarvo::Club::Strenght());
  const auto show = [](CircleSkill& circle, int quality, int sum) {
    circle.SetupSkillCircle(quality, sum, false, CircleSkill::Scale::CLUB);
    circle.SetColors(false);
  };
  show(*defenseCircle, CircleSkill::DEFENSE, strength.defending);
  show(*midCircle, CircleSkill::MIDFIELD, strength.midfeilding);
  show(*attackCircle, CircleSkill::ATTACK, strength.attacking);
  show(*keeperCircle, CircleSkill::GOAKEEPER, strength.goalkeeping);
  totalLabel->setText(QString::number(strength.total()));
  setOwn(club.id == ownClub().id);
}
