#pragma once

#include "presentation3d/drawing/Scene.h"

/// A light that one sees glow: a bright point with a haze around it.
struct Lamp {
  QVector3D at;
  float reach;
  QVector3D colour;
};

/// What stands still, in any unit of length. Small meshes are drawn quicker than one large one.
struct Landscape {
  std::vector<Mesh> meshes;
  std::vector<Lamp> lamps;
};
