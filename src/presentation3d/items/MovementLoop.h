#pragma once

#include <QImage>
#include <cmath>
#include <vector>

/// A movement that repeats: each of its pictures is drawn in the first round, and shown again in all others.
class MovementLoop {
 public:
  explicit MovementLoop(double seconds) : seconds_(seconds), pictures_(std::size_t(std::lround(seconds * aSecond))) {}

  std::size_t numberAt(double seconds) const {
    return std::size_t(std::fmod(seconds, seconds_) / seconds_ * double(pictures_.size())) % pictures_.size();
  }
  double timeOf(std::size_t number) const { return double(number) * seconds_ / double(pictures_.size()); }

  /// One thread at a time.
  template <class Draw>
  QImage picture(std::size_t number, QSize pixels, const Draw& draw) {
    QImage& picture = pictures_[number];
    if (picture.size() == pixels) return picture;
    const QImage drawn = draw();
    picture = drawn.sizeInBytes() * qsizetype(pictures_.size()) > mostBytes ? QImage() : drawn;
    return drawn;
  }

 private:
  static constexpr int aSecond = 15;
  static constexpr qsizetype mostBytes = 24 << 20;

  double seconds_;
  std::vector<QImage> pictures_;
};
