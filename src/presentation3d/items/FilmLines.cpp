#include "presentation3d/items/FilmLines.h"

#include <algorithm>

#include "platform/motion/FrameLoop.h"

namespace {
constexpr double frame = 1.0 / FrameLoop::framesPerSecond;
// Far enough apart that the resolution doesn't switch to and fro.
constexpr double tooLong = 0.9 * frame, longEnough = 0.65 * frame;
constexpr double weight = 0.1;  // of the newest picture: a single slow one changes little
}  // namespace

QSize FilmLines::fit(QSize place) const {
  const int lines = steps[step_];
  return place.height() <= lines ? place : QSize(place.width() * lines / place.height(), lines);
}

void FilmLines::took(double seconds) {
  usual_ += weight * (std::min(seconds, 4 * frame) - usual_);
  if (usual_ > tooLong && step_ + 1 < steps.size()) change(step_ + 1);
  if (step_ > 0 && timeAt(step_ - 1) < longEnough) change(step_ - 1);
}

void FilmLines::change(std::size_t step) {
  usual_ = timeAt(step);
  step_ = step;
}

/// The time goes with the number of pixels.
double FilmLines::timeAt(std::size_t step) const {
  const double share = double(steps[step]) / steps[step_];
  return usual_ * share * share;
}
