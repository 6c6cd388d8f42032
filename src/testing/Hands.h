#pragma once

#include <QEvent>
#include <QImage>
#include <QPointF>
#include <functional>

#include "platform/motion/FrameLoop.h"

class SceneItem;

/// Plays the client without a screen: time stands still until frames are stepped, and fingers and keys come from here.
/// Places are canvas units from the canvas's middle, y upwards.
class Hands {
 public:
  static constexpr double usualFrame = 1.0 / FrameLoop::framesPerSecond;  // seconds

  void frame(double seconds = usualFrame);
  /// Lets so many seconds pass, frame by frame.
  void pass(double seconds);
  /// Lets frames pass until it is so; false when it never was within so many seconds of real time.
  bool passUntil(const std::function<bool()>& isSo, double longest = 30);

  /// The first finger.
  void press(QPointF place);
  void moveTo(QPointF place);
  void lift();
  void tap(QPointF place);
  void tap(const SceneItem& item);
  /// Moves the finger evenly from one place to the other in that time.
  void drag(QPointF from, QPointF to, double seconds);
  /// A pixel of the window, from its upper left corner, as a place of the canvas.
  static QPointF placeOf(QPointF pixel);

  void pressKey(Qt::Key key);
  void type(const QString& text);

  /// Lays out what waits for a drawn frame and saves what a player would see.
  QImage look();

 private:
  void send(QEvent::Type type, QPointF place);

  QPointF finger_;
};
