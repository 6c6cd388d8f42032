#pragma once

#include "presentation3d/drawing/Lanes.h"
#include "presentation3d/drawing/Raster.h"
#include "presentation3d/drawing/Scene.h"

struct LitVertex {
  Lanes colour;             // 0 to 255, with its light
  Lanes second{}, third{};  // where the pattern shows these
  ScreenPoint at;
  QVector2D pattern;  // pixels
  Surface surface;
};

using Triangle = std::array<quint32, 3>;

/// A picture's samples, in bands of a few rows that are filled apart from each other.
struct Bands {
  QSize samples;
  int rows;  // of each; even, as four samples in a square are filled at once

  int count() const { return (samples.height() + rows - 1) / rows; }
};

/// What of a mesh reaches into one band.
struct BandShare {
  std::vector<Triangle> fronts;
  std::vector<Triangle> outlineBacks;
  int left = INT_MAX, right = 0;  // the columns between which they lie
};

/// A placement as the camera sees it: only what looks towards it is lit.
struct LitMesh {
  const Placement* placement;
  std::vector<LitVertex> vertices;   // of the fronts
  std::vector<ScreenPoint> outline;  // of the outline's backs
  std::vector<BandShare> bands;
  QRect area;  // in samples; where any of it lies
};

/// The projection leads to the edges of the samples at -1 and 1.
LitMesh litMesh(const Placement& placement, QVector3D eye, const QMatrix4x4& projection, const Bands& bands);
