#pragma once

#include "tactics/lineup/Formation.h"

/// Finds the best line-up: no other eleven of the squad is stronger in the same formation.
namespace BestTeam {

/// Keepers first, then defenders, midfielders and forwards; in each line the best first.
void sort(std::vector<const LineUp::Player*>& players);

/// Sets the whole team up anew, bench included. The players that are given by id take the places in their order, fit
/// or not; the others are filled so that the team is as strong as it can be. With too few players places stay empty.
void set(LineUp& lineUp, const Formation& formation, const std::vector<qint64>& players = {});

}  // namespace BestTeam
