#pragma once

#include <vector>

#include "presentation3d/landscape/Canvas.h"
#include "presentation3d/landscape/Evening.h"

/// What the lamp sees, and from where.
struct Shadow {
  static constexpr float steps = 12;  // of a unit: so the farthest place has a number, too

  Projection lamp;
  std::vector<quint16> closeness;  // in steps

  /// The share of the lamp that something else keeps off four places of its view, soft over one pixel.
  Lanes at(Lanes x, Lanes y, Lanes near) const;
};

/// The last step of a band: shadow, haze, ink and sky, once for each pixel that is seen, whatever lies behind it.
class Finish {
 public:
  /// An edge is known by the pixels around it: so many more has the canvas above and below those that are asked for.
  static int reach(QSize pixels);

  /// The canvas has one or two rows of samples for each of the picture.
  Finish(const Projection& view, const Shadow& shadow, const Canvas& canvas, int samples);

  void row(int y, QRgb* out) const;

 private:
  /// The place behind a pixel is eye + distance × ray, and rays change evenly over a row.
  struct Rays {
    QVector3D first, perX;
  };

  // Each of these does four neighbours at once, the first of them at this place of the canvas.
  FourColours mixed(std::size_t at) const;
  void shade(FourColours& colours, std::size_t at, const Rays& seenByLamp, Lanes column) const;
  void veil(FourColours& colours, std::size_t at, const Rays& rays, Lanes column) const;
  Lanes inkAt(std::size_t at) const;

  const Projection& view_;
  const Shadow& shadow_;
  const Canvas& canvas_;
  int samples_;
  int reach_;
  ScreenPoint eye_;  // as the lamp sees it
  float ink_;        // how dark it is: less where a pixel is wider than a line should be
  QVector3D firstRay_, perX_, perY_;
};
