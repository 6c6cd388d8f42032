#pragma once

#include <QAnimationDriver>

#include "platform/motion/FrameLoop.h"

/// Motion of the templates keeps step with the game's frames, however quickly they pass here.
class FrameDriver : public QAnimationDriver {
 public:
  FrameDriver() {
    install();
    frameLoop().frameBegins.add(owner_, [this] { advance(); });
  }
  void advance() override {
    ++frames_;
    advanceAnimation();
  }
  qint64 elapsed() const override { return frames_ * 1000 / FrameLoop::framesPerSecond; }

 private:
  Owner owner_;
  qint64 frames_ = 0;
};
