#pragma once

#include "presentation3d/drawing/Across.h"
#include "presentation3d/drawing/Lanes.h"
#include "presentation3d/landscape/Projection.h"

/// A colour that changes across a triangle. Its channels have 8 bits after the point, and none may ever be quite 0 or
/// 255: reckoned a little beyond a corner, it would begin anew at the other end.
class Ramp {
 public:
  Ramp(const Slope& slope, const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c)
      : colour_(slope, channels(a), channels(b), channels(c)), next_(fixedTwice(colour_.right())) {}

  /// Four neighbours.
  class Colours {
   public:
    LaneFlags pixels() const {
      using Bytes = uchar __attribute__((vector_size(16)));
      const auto left = std::bit_cast<Bytes>(left_), right = std::bit_cast<Bytes>(right_);
      return std::bit_cast<LaneFlags>(
          __builtin_shufflevector(left, right, 1, 3, 5, 7, 9, 11, 13, 15, 17, 19, 21, 23, 25, 27, 29, 31));
    }
    /// On to the next four.
    void operator++() { left_ += step_, right_ += step_; }

   private:
    friend Ramp;
    using Two = quint16 __attribute__((vector_size(16)));

    Two left_, right_, step_;
  };

  Colours at(QVector2D way) const {
    Colours colours;
    colours.left_ = fixedTwice(colour_.at(way)) + (next_ & Colours::Two{0, 0, 0, 0, 65535, 65535, 65535, 65535});
    colours.right_ = colours.left_ + next_ * 2;
    colours.step_ = next_ * 4;
    return colours;
  }

 private:
  static Lanes channels(const ColouredPoint& point) {
    using Bytes = uchar __attribute__((vector_size(4)));
    return __builtin_convertvector(std::bit_cast<Bytes>(point.colour), Lanes) * 256 + 128;
  }
  /// The colour's four channels as whole numbers of 16 bits, for two pixels.
  static Colours::Two fixedTwice(Lanes colour) {
    const auto halves = std::bit_cast<Colours::Two>(__builtin_convertvector(colour, LaneFlags));
    return __builtin_shufflevector(halves, halves, 0, 2, 4, 6, 0, 2, 4, 6);
  }

  Across<Lanes> colour_;
  Colours::Two next_;
};

/// A band of a picture that grows as triangles are filled in, the nearest in front.
struct Canvas {
  static constexpr int rim = 4;  // pixels that stay open at the end of each row, as four are filled at once

  float* closeness;  // of the band's first row, and of those below it
  QRgb* colours;     // none where only distances are asked for
  Band band;

  static int perRow(int width) { return width + rim; }
  std::size_t rowStart(int y) const { return std::size_t(y - band.top) * std::size_t(perRow(band.width)); }

  void fill(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c) const {
    const auto lanes = [](const ColouredPoint& point) { return std::bit_cast<Lanes>(point); };
    const auto firstPixels = [](Lanes place) { return __builtin_convertvector(place + 0.5f, LaneFlags); };
    const LaneFlags start = firstPixels(least(least(lanes(a), lanes(b)), lanes(c)));
    const LaneFlags end = firstPixels(most(most(lanes(a), lanes(b)), lanes(c)));
    if (start[0] >= end[0] || start[1] >= end[1]) return;  // between two pixels
    const Slope slope(a, b, c);
    const Across near(slope, a.closeness, b.closeness, c.closeness);
    const auto fillWith = [&](const auto& coloursAt) {
      const int left = start[0] - band.isDouble;  // its samples lie aside
      const bool isNarrow = left >= 0 && end[0] + band.isDouble - left <= 4 && left < band.width;
      isNarrow ? fillNarrow(a, b, c, {left, start[1], end[1]}, near, coloursAt) : fillRows(a, b, c, near, coloursAt);
    };
    // On two or three rows nobody sees a colour change.
    const bool isLow = std::max({a.y, b.y, c.y}) - std::min({a.y, b.y, c.y}) < 3;
    if (!colours) {
      fillWith([](QVector2D) { return OneColour{}; });
    } else if (isLow || (a.colour == b.colour && a.colour == c.colour)) {
      fillWith([colour = LaneFlags{} + int(a.colour)](QVector2D) { return OneColour{colour}; });
    } else {
      const Ramp ramp(slope, a, b, c);
      fillWith([&](QVector2D way) { return ramp.at(way); });
    }
  }

 private:
  struct OneColour {
    LaneFlags pixels() const { return colour; }
    void operator++() {}
    LaneFlags colour;
  };
  struct Place {
    int left, top, bottom;
  };

  /// What is four pixels wide at most: each is asked on which side of the edges it lies, which is quicker than to
  /// follow these from row to row. Most of an island is as small as that.
  template <class ColoursAt>
  void fillNarrow(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c, const Place& place,
                  const Across<float>& near, const ColoursAt& coloursAt) const {
    constexpr float asGoodAsOn = -0.005f;  // so that neighbours leave no gap
    const Lanes columns = float(place.left) + Lanes{0.5f, 1.5f, 2.5f, 3.5f};
    const LaneFlags isInRow = LaneFlags{0, 1, 2, 3} < band.width - place.left;
    for (int row = std::max(place.top, band.top), end = std::min(place.bottom, band.bottom); row < end; ++row) {
      const Lanes x = columns + band.aside(row);
      const float y = float(row) + 0.5f;
      const auto inside = [&](const ColouredPoint& from, const ColouredPoint& to) {
        return (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x);
      };
      const LaneFlags isCovered = least(least(inside(a, b), inside(b, c)), inside(c, a)) >= asGoodAsOn;
      const QVector2D way(x[0] - a.x, y - a.y);
      const Lanes closer = near.at(way) + near.right() * Lanes{0, 1, 2, 3};
      const std::size_t start = rowStart(row) + std::size_t(place.left);
      const Lanes known = load<Lanes>(closeness + start);
      const LaneFlags isSeen = (closer > known) & isCovered & isInRow;
      store(closeness + start, isSeen ? closer : known);
      if (!colours) continue;
      store(colours + start, isSeen ? coloursAt(way).pixels() : load<LaneFlags>(colours + start));
    }
  }

  template <class ColoursAt>
  void fillRows(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c, const Across<float>& near,
                const ColoursAt& coloursAt) const {
    forEachRow(a, b, c, band, [&](int y, int first, int end) {
      const QVector2D way(float(first) + 0.5f + band.aside(y) - a.x, float(y) + 0.5f - a.y);
      Lanes closer = near.at(way) + near.right() * Lanes{0, 1, 2, 3};
      auto now = coloursAt(way);
      const std::size_t start = rowStart(y) + std::size_t(first);
      for (int i = 0; i < end - first; i += 4, closer += 4 * near.right(), ++now) {
        float* at = closeness + start + i;
        const Lanes known = load<Lanes>(at);
        const LaneFlags isSeen = (closer > known) & (LaneFlags{0, 1, 2, 3} < end - first - i);
        store(at, isSeen ? closer : known);
        if (!colours) continue;
        QRgb* pixels = colours + start + i;
        store(pixels, isSeen ? now.pixels() : load<LaneFlags>(pixels));
      }
    });
  }
};
