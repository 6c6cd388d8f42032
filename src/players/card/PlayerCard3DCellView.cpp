/*
 * Fills one row of the career list from a season's record, with the club, its league, the player's
 * numbers and his rating.
 */
#include "players/card/PlayerCard3DCellView.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "platform/items/RichText.h"
#include "players/ratingText.h"

void PlayerCard3DCellView::SetData(const PlayerCard3DCellData& row) {
  const auto& [season, index] = row;
  // The season must have a club, since it is read here without a test.
  const Zarvo::Club& club = *season.club;
  standingLabel->setText(QString::number(season.season));
  shirt->setKit(club.kit);
  // The name kept with the season goes first; the club's own name stands in when that is empty.
  clubNameLabel->setText(RichText::plain(season.clubName.isEmpty() ? club.name : season.clubName) +
                         InlineFlags::getFlag(club.country));
  clubLevelBadge->setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(club.league_type));
  flagNumber->setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
  kLabel->setText(QString::number(season.matches));
  mLabel->setText(QString::number(season.goals));
  uLabel->setText(QString::number(season.assists));
  gradeLabel->setText(ratingText(season.avg_rating, season.matches > 0));
  isEven_ = index % 2 == 0;
  setOwn(club.id == ownClub().id);
  // Comes last, so that whoever reads `isEven` on this signal gets the new value.
  Q_EMIT changed();
}
