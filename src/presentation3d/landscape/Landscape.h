#pragma once

#include <QRgb>

#include "presentation3d/drawing/Scene.h"

/// A light that one sees glow: a bright point with a haze around it.
struct Lamp {
  QVector3D at;
  float reach;
  QVector3D colour;
};

struct Corner {
  QVector3D place;
  QVector3D normal;
  QRgb colour;  // transparent where it shines by itself
};

struct Shapes {
  std::vector<Corner> corners;
  std::vector<quint16> triangles;  // three corners each, counter-clockwise seen from outside
};

/// What stands still, in any unit of length. Several lists of shapes are drawn quicker than a long one.
struct Landscape {
  std::vector<Shapes> ground;  // what throws no shadow
  std::vector<Shapes> things;
  std::vector<Lamp> lamps;
};
