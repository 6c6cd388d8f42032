/*
 * Fills a formation tile: every position becomes a dot, placed with regard to all positions shown.
 * One changed signal at the end announces dots and selection together.
 */
#include "tactics/presets/TacticsPresetFormation.h"

#include "tactics/pitch/PitchPlaces.h"

void TacticsPresetFormation::SetFormation(const Formation& formation, bool isSelected, bool mayBeDeleted) {
  const std::set<LineUp::Position> shown(formation.begin(), formation.end());
  dots_.clear();
  for (const LineUp::Position place : formation) dots_.append(PitchPlaces::spotOf(place, PitchPlaces::NORMAL, shown));
  formationName->setText(Formations::nameOf(formation));
  deleteButton->setActive(mayBeDeleted);
  isSelected_ = isSelected;
  Q_EMIT changed();
}
