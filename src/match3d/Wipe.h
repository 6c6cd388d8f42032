#pragma once

#include <QColor>
#include <QImage>

/// What television puts between a match and a second look at it: a club's colour runs across the picture.
struct Wipe {
  static constexpr double takes = 0.3;  // seconds until it covers everything, and the same to leave

  double coversAt = -takes;
  QColor colour;

  void draw(QImage& picture, double now) const;
};
