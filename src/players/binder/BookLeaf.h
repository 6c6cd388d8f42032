#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/motion/Tween.h"
#include "platform/scene/SceneItem.h"

/// What turns about the spine of a book. Its middle is the spine: one half of it holds the page, the other is empty.
class BookLeaf : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double angle READ angle WRITE setAngle NOTIFY angleChanged)
  Q_PROPERTY(bool showsBack READ showsBack NOTIFY angleChanged)

 public:
  Tween& turnPage(double from, double to, double seconds);

  double angle() const { return turn().y(); }  // degrees
  void setAngle(double degrees);
  bool showsBack() const { return std::abs(angle()) > 90; }

 Q_SIGNALS:
  void angleChanged();
};
