/*
 * Puts a club on its tile and signals last, when QML can read the new colour.
 */
#include "first_steps/browser/ClubCellView.h"

#include "records/clubColour.h"

void ClubTile::SetData(const Zarvo::Franchise& club) {
  shirt->setKit(club.kit);
  labelText->setPlainText(club.name);
  clubColour_ = colourOf(club.kit);
  Q_EMIT shown();
}
