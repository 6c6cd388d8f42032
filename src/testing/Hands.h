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

  virtual ~Hands() = default;

  void frame(double seconds = usualFrame);
  /// Lets so many seconds pass, frame by frame. No answer comes in meanwhile.
  void pass(double seconds);
  /// A frame, and then the answers to all that has been asked for: however slow the machine is, the game's clock
  /// doesn't run away from them.
  void frameWithAnswers(double seconds = usualFrame);
  /// Lets frames pass until it is so; false when it never was within so many seconds of the game's clock.
  [[nodiscard]] bool passUntil(const std::function<bool()>& isSo, double longest = 300);

  /// Whether the client waits for an answer, be it in the background.
  static bool isAsking();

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
  static QPointF pixelOf(QPointF place);

  void pressKey(Qt::Key key);
  void type(const QString& text);

  /// Lays out what waits for a drawn frame and saves what a player would see.
  QImage look();

 protected:
  /// Answers that the server holds back on purpose: the game's clock goes on without them.
  virtual int answersHeldBack() const { return 0; }

 private:
  void send(QEvent::Type type, QPointF place);

  QPointF finger_;
};
