#pragma once

#include "core/util/Colors.h"
#include "records/Club.h"

/// What stands for a club where two of them meet.
inline QColor colourOf(const std::optional<Zarvo::ClubKit>& kit) {
  return UtilityFunctions::HexToColor(kit.value_or(Zarvo::ClubKit::ReturnDefault()).two_colors_1);
}
inline QColor colourOf(const Zarvo::Club& club) { return colourOf(club.kit); }

/// Stands out against it.
inline QColor secondColourOf(const std::optional<Zarvo::ClubKit>& kit) {
  return UtilityFunctions::HexToColor(kit.value_or(Zarvo::ClubKit::ReturnDefault()).two_colors_2);
}
inline QColor secondColourOf(const Zarvo::Club& club) { return secondColourOf(club.kit); }
