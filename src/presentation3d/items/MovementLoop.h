#pragma once

#include <QImage>
#include <cmath>
#include <vector>

/// The pictures of something that shows the same few again and again: each is drawn once.
class DrawnOnce {
 public:
  explicit DrawnOnce(std::size_t count) : pictures_(count) {}

  /// One thread at a time.
  template <class Draw>
  QImage picture(std::size_t number, QSize pixels, const Draw& draw) {
    if (pixels != pixels_) pictures_.assign(pictures_.size(), {});
    pixels_ = pixels;
    QImage& picture = pictures_[number];
    if (!picture.isNull()) return picture;
    const QImage drawn = draw();
    if (drawn.sizeInBytes() * qsizetype(pictures_.size()) <= mostBytes) picture = drawn;
    return drawn;
  }

 protected:
  std::size_t count() const { return pictures_.size(); }

 private:
  static constexpr qsizetype mostBytes = 24 << 20;

  std::vector<QImage> pictures_;
  QSize pixels_;  // of each
};

/// A movement that repeats.
class MovementLoop : public DrawnOnce {
 public:
  explicit MovementLoop(double seconds) : DrawnOnce(std::size_t(std::lround(seconds * aSecond))), seconds_(seconds) {}

  std::size_t numberAt(double seconds) const {
    return std::size_t(std::fmod(seconds, seconds_) / seconds_ * double(count())) % count();
  }
  double timeOf(std::size_t number) const { return double(number) * seconds_ / double(count()); }

 private:
  static constexpr int aSecond = 15;

  double seconds_;
};
