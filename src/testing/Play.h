#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QPointF>
#include <QStringList>

#include "platform/motion/FrameLoop.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"

/// Texts in failed expectations are readable.
inline void PrintTo(const QString& text, std::ostream* stream) { *stream << '"' << text.toStdString() << '"'; }

/// A client without a screen, played by hand: time stands still until a test lets it pass.
class Play : public testing::Test {
 protected:
  /// Lets so many seconds pass, frame by frame.
  void pass(double seconds);
  void frame();
  /// Lets frames pass until it is so; false when it never was within so many seconds of real time.
  bool passUntil(const std::function<bool()>& isSo, double longest = 30);

  /// The first finger, in canvas units from the canvas's middle, y upwards.
  void press(QPointF place);
  void moveTo(QPointF place);
  void lift();
  void tap(QPointF place);
  void tap(SceneItem& item) { tap(item.worldPosition()); }
  /// Moves the finger evenly from one place to the other in that time.
  void drag(QPointF from, QPointF to, double seconds);

  void pressKey(Qt::Key key);

  /// Lays out what waits for a drawn frame and saves what a player would see.
  QImage look();

 private:
  void send(QEvent::Type type, QPointF place);

  QPointF finger_;
};

/// Warnings and errors of the log since the last call. A test that leaves any behind fails.
QStringList takeLog();
