#pragma once

#include <QAnimationDriver>

#include "platform/motion/FrameLoop.h"

/// Motion of the templates keeps step with the game's frames: nothing is drawn in between, and tests and tools can let
/// time pass as they like.
class FrameDriver : public QAnimationDriver {
 public:
  FrameDriver() {
    install();
    frameLoop().frameBegins.add(owner_, [this] {
      if (isRunning()) advance();
    });
  }
  qint64 elapsed() const override { return now() - startedAt_; }

 protected:
  /// After a rest, which must not count: the first motion would have all that time in one step, and be over at once.
  void start() override {
    startedAt_ = now();
    QAnimationDriver::start();
  }

 private:
  static qint64 now() { return qRound64(gameClock().unscaledTime() * 1000); }

  Owner owner_;
  qint64 startedAt_ = now();
};
