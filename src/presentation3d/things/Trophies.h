#pragma once

#include "presentation3d/drawing/Scene.h"

// What clubs play for. Each stands around 0 and is about 1.9 high.

std::vector<Placement> leagueTrophy();
std::vector<Placement> cupTrophy();
std::vector<Placement> championsTrophy();
std::vector<Placement> superTrophy();
