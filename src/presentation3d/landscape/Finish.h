#pragma once

#include <vector>

#include "presentation3d/landscape/Canvas.h"

/// What the lamp sees, and from where.
struct Shadow {
  Projection lamp;
  std::vector<float> closeness;

  /// The share of the lamp that something else keeps off a place of its view, soft over one pixel.
  float at(float x, float y, float near) const;
};

/// The last step of a band: shadow, haze, ink and sky, once for each pixel that is seen, whatever lies behind it.
class Finish {
 public:
  /// An edge is known by the rows around it: so many more has the canvas above and below those that are asked for.
  static int reach(const Projection& view);

  Finish(const Projection& view, const Shadow& shadow, const Canvas& canvas);

  /// A row of the picture: the mean of samples × samples pixels that were drawn.
  void row(int y, int samples, QRgb* out) const;

 private:
  struct Colours {
    float* red;
    float* green;
    float* blue;
  };

  void shade(int row, float* work, const Colours& to) const;
  void veil(int row, const Colours& to) const;
  void drawInk(int row, const Colours& to) const;

  const Projection& view_;
  const Shadow& shadow_;
  const Canvas& canvas_;
  // The place behind a pixel is eye + distance × ray, and rays change evenly over the picture.
  QVector3D firstRay_, perX_, perY_;
};
