#pragma once

#include "presentation3d/drawing/Scene.h"

// What rewards look like, and the chests that they come in. Each stands around 0 and is about 1.5 wide.

std::vector<Placement> cashNotes();
std::vector<Placement> creditsCoin();
/// A training camp, with a star for each level.
std::vector<Placement> trainingCamp(int level);
std::vector<Placement> staffBooster();
std::vector<Placement> goldenStar();

/// Openness is 0 for a closed lid and 1 for an open one.
std::vector<Placement> chest(int rarity, float openness);
