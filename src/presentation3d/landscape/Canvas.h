#pragma once

#include "presentation3d/drawing/Across.h"
#include "presentation3d/drawing/Lanes.h"
#include "presentation3d/landscape/Projection.h"

/// A colour that changes across a triangle. Its channels have 8 bits after the point, and none may ever be quite 0 or
/// 255: reckoned a little beyond a corner, it would begin anew at the other end.
class Ramp {
 public:
  Ramp(const Slope& slope, const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c)
      : colour_(slope, channels(a), channels(b), channels(c)), next_(twice(fixed(colour_.right()))) {}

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
    colours.left_ = twice(fixed(colour_.at(way))) + (next_ & Colours::Two{0, 0, 0, 0, 65535, 65535, 65535, 65535});
    colours.right_ = colours.left_ + next_ * 2;
    colours.step_ = next_ * 4;
    return colours;
  }

 private:
  using One = quint16 __attribute__((vector_size(8)));

  static Lanes channels(const ColouredPoint& point) {
    using Bytes = uchar __attribute__((vector_size(4)));
    return __builtin_convertvector(std::bit_cast<Bytes>(point.colour), Lanes) * 256 + 128;
  }
  static One fixed(Lanes colour) { return __builtin_convertvector(__builtin_convertvector(colour, LaneFlags), One); }
  static Colours::Two twice(One colour) { return __builtin_shufflevector(colour, colour, 0, 1, 2, 3, 0, 1, 2, 3); }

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
  std::size_t row(int y) const { return std::size_t(y - band.top) * std::size_t(perRow(band.width)); }

  void fill(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c) const {
    if (isBetweenPixels(a, b, c)) return;
    const Slope slope(a, b, c);
    const Across near(slope, a.closeness, b.closeness, c.closeness);
    // On two or three rows nobody sees a colour change.
    const bool isLow = std::max({a.y, b.y, c.y}) - std::min({a.y, b.y, c.y}) < 3;
    if (!colours) {
      fillRows(a, b, c, near, [](QVector2D) { return OneColour{}; });
    } else if (isLow || (a.colour == b.colour && a.colour == c.colour)) {
      fillRows(a, b, c, near, [colour = LaneFlags{} + int(a.colour)](QVector2D) { return OneColour{colour}; });
    } else {
      const Ramp ramp(slope, a, b, c);
      fillRows(a, b, c, near, [&](QVector2D way) { return ramp.at(way); });
    }
  }

 private:
  struct OneColour {
    LaneFlags pixels() const { return colour; }
    void operator++() {}
    LaneFlags colour;
  };

  static bool isBetweenPixels(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c) {
    const auto lanes = [](const ColouredPoint& point) { return std::bit_cast<Lanes>(point); };
    const auto first = [](Lanes place) { return __builtin_convertvector(place + 0.5f, LaneFlags); };
    const LaneFlags isEmpty =
        first(least(least(lanes(a), lanes(b)), lanes(c))) == first(most(most(lanes(a), lanes(b)), lanes(c)));
    return (bits(isEmpty) & 3) != 0;
  }

  template <class ColoursAt>
  void fillRows(const ColouredPoint& a, const ColouredPoint& b, const ColouredPoint& c, const Across<float>& near,
                const ColoursAt& coloursAt) const {
    forEachRow(a, b, c, band, [&](int y, int first, int end) {
      const QVector2D way(float(first) + 0.5f + band.aside(y) - a.x, float(y) + 0.5f - a.y);
      Lanes closer = near.at(way) + near.right() * Lanes{0, 1, 2, 3};
      auto now = coloursAt(way);
      const std::size_t start = row(y) + std::size_t(first);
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
