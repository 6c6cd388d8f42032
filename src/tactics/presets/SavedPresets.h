#pragma once

#include "tactics/lineup/Formation.h"

/// Formations and line-ups that the user keeps on this device, three of each. An empty one frees its place.
namespace SavedPresets {

constexpr int places = 3;

Formation formation(int place);
void keepFormation(int place, const Formation& formation);

/// Players, in the order of LineUp::ids().
std::vector<qint64> lineUp(int place);
void keepLineUp(int place, const std::vector<qint64>& players);

}  // namespace SavedPresets
