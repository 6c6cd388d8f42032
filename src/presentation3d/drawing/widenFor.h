#pragma once

#include <QtMath>

#include "presentation3d/drawing/Scene.h"

inline constexpr double usualFormat = 16.0 / 9;

/// On a screen narrower than usual one sees more above and below, not less aside.
inline void widenFor(QSizeF picture, Camera& camera, double usual = usualFormat) {
  const double format = picture.width() / picture.height();
  if (!(format < usual)) return;
  const double slope = std::tan(qDegreesToRadians(double(camera.fieldOfView) / 2)) * usual / format;
  camera.fieldOfView = float(2 * qRadiansToDegrees(std::atan(slope)));
}
