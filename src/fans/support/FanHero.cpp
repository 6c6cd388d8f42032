/*
 * Dresses a fan in a club's kit, poses him and offers the name and two colours to QML, which reads
 * them again on shown(); so that signal comes last.
 */
#include "fans/support/FanHero.h"

#include "account/OwnClub.h"
#include "records/clubColour.h"

void FanHero::show(const QString& club, const std::optional<Zarvo::ClubKit>& kit) {
  static constexpr PlayerModelData face{5, 4, 0, 0, 3, true, false, true, 1};
  fan->RandomizeModel(face);
  fan->SetShirtOnActivePlayer(kit);
  fan->PlayerPose("arms_up");
  club_ = club;
  colour_ = colourOf(kit);
  second_ = secondColourOf(kit);
  Q_EMIT shown();
}

void FanHero::showOwn() {
  const bool hasOne = ownClub().franchiseId > 0;
  show(hasOne ? ownFranchise().nameMed : "?", hasOne ? ownFranchise().kit : std::nullopt);
}
