#pragma once

#include <QRgb>

#include "presentation3d/drawing/Lanes.h"
#include "presentation3d/drawing/Raster.h"
#include "presentation3d/drawing/Scene.h"

struct ColouredPoint : ScreenPoint {
  QRgb colour;  // its alpha is the lamp's share of the light
};

/// Where a place falls in the picture: (x · place + x0) / w, the same for y, with w its distance.
struct Projection {
  static constexpr float nearest = 6;  // units; what is nearer is cut off

  QVector3D eye, x, y, w;
  float x0, y0, w0;
  int width, height;
  bool isParallel = false;  // then w is the closeness itself

  /// With two rows of samples for each of pixels, the picture is as much higher.
  static Projection throughCamera(const Camera& camera, QSize pixels, int rows = 1);
  /// From a far place in this direction, as a lamp sees it. A pixel is so many units wide.
  static Projection from(QVector3D direction, float perPixel, QSize pixels);

  float distance(QVector3D place) const { return QVector3D::dotProduct(w, place) + w0; }

  /// x, y and w of a way, without where it begins.
  Lanes along(QVector3D way) const {
    return Lanes{x.x(), y.x(), w.x()} * way.x() + Lanes{x.y(), y.y(), w.y()} * way.y() +
           Lanes{x.z(), y.z(), w.z()} * way.z();
  }

  ColouredPoint point(QVector3D place, QRgb colour = 0) const {
    Lanes at = along(place) + Lanes{x0, y0, w0};
    if (!isParallel) {
      const float scale = 1 / at[2];
      at *= scale;
      at[2] = scale;
    }
    at[3] = std::bit_cast<float>(colour);
    return std::bit_cast<ColouredPoint>(at);
  }

  /// The least distance of a place in this box.
  float nearestIn(QVector3D low, QVector3D high) const;
  bool sees(QVector3D low, QVector3D high) const;
};
