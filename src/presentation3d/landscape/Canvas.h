#pragma once

#include "presentation3d/landscape/Projection.h"

/// Four channels that change along a row, in one number: a step is one addition. The channels have 8 bits after the
/// point and lend each other a bit when they sink, so that none may ever be quite 0 or 255.
class Ramp {
 public:
  Ramp(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c) {
    const float scale = 1 / doubleArea(a, b, c);
    for (int i = 0; i < 4; ++i) {
      const auto channel = [&](const ColouredPoint& p) { return float((p.colour >> (8 * i)) & 255) * 256; };
      const float toB = channel(b) - channel(a);
      const float toC = channel(c) - channel(a);
      start_[i] = channel(a) + 128;
      right_[i] = (toB * (c.y - a.y) - toC * (b.y - a.y)) * scale;
      down_[i] = (toC * (b.x - a.x) - toB * (c.x - a.x)) * scale;
      step_ += quint64(qint64(right_[i])) << (16 * i);
    }
  }

  quint64 at(float x, float y) const {
    quint64 value = 0;
    for (int i = 0; i < 4; ++i) {
      value |= quint64(int(std::clamp(start_[i] + right_[i] * x + down_[i] * y, 768.0f, 64768.0f))) << (16 * i);
    }
    return value;
  }
  quint64 step() const { return step_; }

  static QRgb pixel(quint64 value) {
    return QRgb(((value >> 8) & 0xff) | ((value >> 16) & 0xff00) | ((value >> 24) & 0xff0000) |
                ((value >> 32) & 0xff000000));
  }

 private:
  float start_[4];
  float right_[4];
  float down_[4];
  quint64 step_ = 0;
};

/// A band of a picture that grows as triangles are filled in, the nearest in front.
struct Canvas {
  float* closeness;  // of the band's first row, and of those below it
  QRgb* colours;     // none where only distances are asked for
  Band band;

  std::size_t row(int y) const { return std::size_t(y - band.top) * std::size_t(band.width); }

  void fill(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c) const {
    const float scale = 1 / doubleArea(a, b, c);
    const float toB = b.closeness - a.closeness;
    const float toC = c.closeness - a.closeness;
    const float right = (toB * (c.y - a.y) - toC * (b.y - a.y)) * scale;
    const float down = (toC * (b.x - a.x) - toB * (c.x - a.x)) * scale;
    const auto closenessAt = [&](int x, int y) {
      return a.closeness + right * (float(x) + 0.5f - a.x) + down * (float(y) + 0.5f - a.y);
    };
    // On two or three rows nobody sees a colour change.
    const bool isLow = std::max({a.y, b.y, c.y}) - std::min({a.y, b.y, c.y}) < 3;
    if (!colours || isLow || (a.colour == b.colour && a.colour == c.colour)) {
      forEachRow(a, b, c, band, [&](int y, int first, int end) {
        float near = closenessAt(first, y);
        for (std::size_t at = row(y) + std::size_t(first), last = row(y) + std::size_t(end); at < last;
             ++at, near += right) {
          if (near <= closeness[at]) continue;
          closeness[at] = near;
          if (colours) colours[at] = a.colour;
        }
      });
      return;
    }
    const Ramp ramp(a, b, c);
    forEachRow(a, b, c, band, [&](int y, int first, int end) {
      float near = closenessAt(first, y);
      quint64 colour = ramp.at(float(first) + 0.5f - a.x, float(y) + 0.5f - a.y);
      for (std::size_t at = row(y) + std::size_t(first), last = row(y) + std::size_t(end); at < last;
           ++at, near += right, colour += ramp.step()) {
        if (near <= closeness[at]) continue;
        closeness[at] = near;
        colours[at] = Ramp::pixel(colour);
      }
    });
  }
};
