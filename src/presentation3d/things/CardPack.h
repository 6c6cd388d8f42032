#pragma once

#include "presentation3d/drawing/Scene.h"

/// A third of a pack: it swells and trembles on its own.
struct PackBone {
  float size = 1;
  float height = 0;  // off its place
};

struct PackPose {
  std::array<PackBone, 3> bones;  // from the lowest
  float torn = 0;                 // how far the wrapper has given way, from left to right
  enum class Part { Whole, Upper, Lower } part = Part::Whole;
};

/// A foil bag with a card in it, 1.4 high, its middle at 0.
std::vector<Placement> cardPack(int rarity, const PackPose& pose);
