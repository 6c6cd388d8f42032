/*
 * Turns a press or drag into a value: follow() maps the place to the way between both ends, and
 * setValue() bounds it and reports real changes.
 */
#include "platform/items/Slider.h"

#include <cmath>

void Slider::componentComplete() {
  SceneItem::componentComplete();
  // Bounds the value that was kept while loading.
  setValue(value_);
}

void Slider::setValue(double value) {
  if (!isComponentComplete()) {  // the ends may still be to come
    value_ = value;
    return;
  }
  if (wholeSteps_) value = std::round(value);
  value = qBound(qMin(from_, to_), value, qMax(from_, to_));
  if (value_ == value) return;
  value_ = value;
  Q_EMIT changed();
  onValueChanged.raise(value);
}

void Slider::pointerDown(const PointerEvent& event) {
  onSelect.raise();
  follow(event);
}

void Slider::follow(const PointerEvent& event) {
  const QPointF place = mapFromScene(event.scenePosition);
  const double way = isVertical_ ? height() - place.y() : place.x();
  const double length = isVertical_ ? height() : width();
  // From 0 to 10, with length 120 and inset 10, a place at 35 gives 2.5.
  setValue(from_ + (to_ - from_) * (way - inset_) / (length - 2 * inset_));
}
