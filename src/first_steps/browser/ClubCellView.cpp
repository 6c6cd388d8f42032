#include "first_steps/browser/ClubCellView.h"

#include "core/util/Colors.h"

void ClubTile::SetData(const Zarvo::Franchise& club) {
  const Zarvo::ClubKit kit = club.kit.value_or(Zarvo::ClubKit::ReturnDefault());
  shirt->SetKit(kit);
  labelText->setPlainText(club.name);
  clubColour_ = UtilityFunctions::HexToColor(kit.two_colors_1);
  Q_EMIT shown();
}
