#pragma once

#include "records/Player.h"

/// In which order players are shown. The numbers are stored on the device.
enum class SortingOption {
  DONT_SORT,
  QUALITY,
  POSITION,  // from the goal to the attack
  AGE,       // the youngest first
  VALUE,
  POTENTIAL
};

/// The best first. Others than the five orders leave the players as they are.
void sortPlayers(std::vector<Zarvo::Player>& players, SortingOption order);
