#include "presentation3d/landscape/Projection.h"

#include <QtMath>

Projection Projection::throughCamera(const Camera& camera, QSize pixels, int rows) {
  const QVector3D forward = unit(camera.target - camera.eye);
  const QVector3D right = unit(QVector3D::crossProduct(forward, {0, 1, 0}));
  const QVector3D up = QVector3D::crossProduct(right, forward);
  const float halfWidth = float(pixels.width()) / 2;
  const float halfHeight = float(pixels.height()) / 2;
  const float focus = halfHeight / std::tan(qDegreesToRadians(camera.fieldOfView / 2));
  Projection made{.eye = camera.eye,
                  .x = right * focus + forward * halfWidth,
                  .y = (up * -focus + forward * halfHeight) * float(rows),
                  .w = forward,
                  .width = pixels.width(),
                  .height = pixels.height() * rows};
  made.x0 = -QVector3D::dotProduct(made.x, camera.eye);
  made.y0 = -QVector3D::dotProduct(made.y, camera.eye);
  made.w0 = -QVector3D::dotProduct(made.w, camera.eye);
  return made;
}

Projection Projection::from(QVector3D direction, float perPixel, QSize pixels) {
  constexpr float farAway = 4000;
  const QVector3D right = unit(QVector3D::crossProduct({0, 1, 0.01f}, direction));
  const QVector3D up = QVector3D::crossProduct(direction, right);
  return {.eye = {},
          .x = right / perPixel,
          .y = -up / perPixel,
          .w = direction,
          .x0 = float(pixels.width()) / 2,
          .y0 = float(pixels.height()) / 2,
          .w0 = farAway,
          .width = pixels.width(),
          .height = pixels.height(),
          .isParallel = true};
}

float Projection::nearestIn(QVector3D low, QVector3D high) const {
  const QVector3D half = (high - low) / 2;
  return distance(low + half) - std::abs(w.x()) * half.x() - std::abs(w.y()) * half.y() - std::abs(w.z()) * half.z();
}

bool Projection::sees(QVector3D low, QVector3D high) const {
  if (isParallel) return true;
  int outside = 31;  // one bit for each side of the picture that all corners lie beyond
  for (int i = 0; i < 8; ++i) {
    const QVector3D corner(i & 1 ? low.x() : high.x(), i & 2 ? low.y() : high.y(), i & 4 ? low.z() : high.z());
    const float away = distance(corner);
    const float across = QVector3D::dotProduct(x, corner) + x0;
    const float down = QVector3D::dotProduct(y, corner) + y0;
    outside &= (away < nearest) | (across < 0) << 1 | (across > away * float(width)) << 2 | (down < 0) << 3 |
               (down > away * float(height)) << 4;
  }
  return outside == 0;
}
