#pragma once

#include <QImage>

#include "match3d/camera/Lens.h"
#include "match3d/stadium/Rays.h"

/// The grass of the pitch and its lines.
class Turf {
 public:
  Turf();

  /// What rays see that fall on it; those above the horizon see its far end.
  void draw(const Rays& rays, std::vector<QRgb>& colours) const;
  static void drawLines(QImage& picture, const Lens& lens);

 private:
  int bladesAt(int across, int along) const;

  std::vector<qint16> blades_;  // how much lighter than the ground they are, in a square that repeats
};
