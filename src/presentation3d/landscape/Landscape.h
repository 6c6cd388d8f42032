#pragma once

#include <QRgb>

#include "presentation3d/drawing/Scene.h"

/// A light that one sees glow: a bright point with a haze around it.
struct Lamp {
  QVector3D at;
  float reach;
  QVector3D colour;
};

/// Where a surface looks, to half a degree: an island has a hundred thousand corners, and fresh memory costs time.
class Direction {
 public:
  Direction(QVector3D way) : x_(byte(way.x())), y_(byte(way.y())), z_(byte(way.z())) {}
  operator QVector3D() const { return QVector3D(x_, y_, z_) / one; }

 private:
  static constexpr float one = 127;
  static qint8 byte(float share) { return qint8(qRound(share * one)); }

  qint8 x_, y_, z_;
};

struct Corner {
  QVector3D place;
  Direction normal;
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
