#pragma once

#include <QAnimationDriver>

#include "platform/motion/FrameLoop.h"

/// Motion of the templates keeps step with the game's frames: nothing is drawn in between, and tests and tools can let
/// time pass as they like.
class FrameDriver : public QAnimationDriver {
 public:
  FrameDriver() {
    install();
    frameLoop().frameBegins.add(owner_, [this] { advance(); });
  }
  qint64 elapsed() const override { return qRound64(gameClock().unscaledTime() * 1000) - startedAt_; }

 private:
  Owner owner_;
  const qint64 startedAt_ = qRound64(gameClock().unscaledTime() * 1000);
};
