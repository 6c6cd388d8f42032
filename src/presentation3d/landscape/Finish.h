#pragma once

#include <vector>

#include "presentation3d/landscape/Projection.h"

/// What the lamp sees, and from where.
struct Shadow {
  Projection lamp;
  std::vector<float> closeness;

  /// The share of the lamp that something else keeps off a place of its view, soft over one pixel.
  float at(float x, float y, float near) const;
};

/// The last step of a picture: shadow, haze, ink and sky, once for each pixel that is seen, whatever lies behind it.
class Finish {
 public:
  Finish(const Projection& view, const Shadow& shadow, const float* closeness, const QRgb* colours);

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
  const float* closeness_;
  const QRgb* colours_;
  // The place behind a pixel is eye + distance × ray, and rays change evenly over the picture.
  QVector3D firstRay_, perX_, perY_;
};
