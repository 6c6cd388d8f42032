#pragma once

#include <QtGui/qtestsupport_gui.h>

#include "platform/scene/Stage.h"
#include "testing/Hands.h"

/// Several fingers on the glass, as a phone reports them: between two frames, and only what has changed. Places as
/// those of Hands; no frame passes by itself.
class Touchscreen : private QTest::QTouchEventSequence {
 public:
  Touchscreen() : QTouchEventSequence(&stage().window(), device(), false) {}

  void press(int finger, QPointF place) { QTouchEventSequence::press(finger, pixel(place)).commit(); }
  void move(int finger, QPointF place) { QTouchEventSequence::move(finger, pixel(place)).commit(); }
  void lift(int finger, QPointF place) { QTouchEventSequence::release(finger, pixel(place)).commit(); }
  /// The system has taken the fingers for itself.
  void cancel() {
    QTouchEvent event(QEvent::TouchCancel, device());
    QCoreApplication::sendEvent(&stage().window(), &event);
  }

  /// So many millimetres of glass, in units of the canvas.
  static double millimetres(double length) { return length / 25.4 * stage().dotsPerInch() / stage().canvasScale(); }

 private:
  static QPointingDevice* device() {
    static QPointingDevice* const device = QTest::createTouchDevice();
    return device;
  }
  static QPoint pixel(QPointF place) { return Hands::pixelOf(place).toPoint(); }
};
