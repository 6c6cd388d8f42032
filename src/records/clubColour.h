#pragma once

#include "core/util/Colors.h"
#include "records/Club.h"

/// What stands for a club where two of them meet.
inline QColor colourOf(const Zarvo::Club& club) {
  return UtilityFunctions::HexToColor(club.kit.value_or(Zarvo::ClubKit::ReturnDefault()).two_colors_1);
}

/// Stands out against it.
inline QColor secondColourOf(const Zarvo::Club& club) {
  return UtilityFunctions::HexToColor(club.kit.value_or(Zarvo::ClubKit::ReturnDefault()).two_colors_2);
}
