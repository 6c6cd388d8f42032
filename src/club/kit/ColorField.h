#pragma once

#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

/// A place in a square, chosen with the finger: both values go from 0 to 1, to the right and upwards.
class ColorField : public SceneItem, public PressHandler, public DragHandler {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QPointF value READ value NOTIFY changed)

 public:
  QPointF value() const { return value_; }
  void setValue(QPointF value) {
    value_ = {qBound(0.0, value.x(), 1.0), qBound(0.0, value.y(), 1.0)};
    Q_EMIT changed();
  }

  void pointerDown(const PointerEvent& event) override { follow(event); }
  bool isControl() const override { return true; }
  void drag(const PointerEvent& event) override { follow(event); }

 Q_SIGNALS:
  void changed();

 private:
  void follow(const PointerEvent& event) {
    const QPointF place = mapFromScene(event.scenePosition);
    setValue({place.x() / width(), 1 - place.y() / height()});
  }

  QPointF value_;
};
