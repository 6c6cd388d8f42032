#pragma once

#include <QString>
#include <QVector3D>

/// One of the cameras of "cameras.txt".
struct CameraSetup {
  enum class Stand { Fixed, Behind, Before, Beside, Awaits };

  Stand stand;
  QVector3D place;  // metres; for "behind" and "before": away, up, aside
  QString looksAt;
  float share;  // of the picture's height, that somebody upright fills

  /// Throws std::runtime_error when there is none of that name.
  static const CameraSetup& called(const QString& name);
};
