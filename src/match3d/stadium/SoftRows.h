#pragma once

#include <array>
#include <bit>
#include <cstring>
#include <vector>

#include "match3d/stadium/Rays.h"

/// Paints what is out of focus, row by row from above. There is one ray for each square of `side` pixels, between
/// these, and the colours run softly from one to the next. draw(rays, colours) finds them for a row of rays.
template <int side, class Draw>
class SoftRows {
 public:
  SoftRows(const Viewfinder& view, const Draw& draw)
      : view_(view),
        draw_(draw),
        colours_(std::size_t(view.pixels.width() / side + 2)),
        upper_((colours_.size() - 1) * side + 1),
        lower_(upper_.size()) {}

  /// The pixels of a row from one to another, the latter not included.
  void paint(QRgb* row, int y, int from, int to) {
    if (from >= to) return;
    goTo(y / side);
    const auto below = quint16(2 * (y % side) + 1);
    const auto pairAt = [&](int x) {
      return between(load(&upper_[std::size_t(x)]), load(&lower_[std::size_t(x)]), Channels{} + below);
    };
    int x = from;
    for (; x + 1 < to; x += 2) store(row + x, pairAt(x));
    if (x < to) row[x] = std::bit_cast<std::array<QRgb, 2>>(pairAt(x))[0];
  }

 private:
  using Pair = uchar __attribute__((vector_size(8)));  // two pixels
  using Channels = quint16 __attribute__((vector_size(16)));

  static Channels load(const QRgb* two) {
    Pair pair;
    std::memcpy(&pair, two, sizeof pair);
    return __builtin_convertvector(pair, Channels);
  }

  static void store(QRgb* two, Pair pair) { std::memcpy(two, &pair, sizeof pair); }

  /// So many of `2 * side` parts of the way from one to the other.
  static Pair between(Channels one, Channels other, Channels parts) {
    constexpr quint16 half = side, whole = 2 * side;
    return __builtin_convertvector((one * (whole - parts) + other * parts + half) / whole, Pair);
  }

  void goTo(int row) {
    if (row == row_) return;
    if (row == row_ + 1)
      std::swap(upper_, lower_);
    else
      fill(upper_, row);
    fill(lower_, row + 1);
    row_ = row;
  }

  void fill(std::vector<QRgb>& wide, int row) {
    draw_(view_.rays(float(row * side), side), colours_);
    for (std::size_t ray = 0; ray + 1 < colours_.size(); ++ray) {
      const Channels both = load(&colours_[ray]);
      const Channels left = __builtin_shufflevector(both, both, 0, 1, 2, 3, 0, 1, 2, 3);
      const Channels right = __builtin_shufflevector(both, both, 4, 5, 6, 7, 4, 5, 6, 7);
      for (quint16 pixel = 0; pixel < side; pixel += 2) {
        const Channels parts = Channels{1, 1, 1, 1, 3, 3, 3, 3} + quint16(2 * pixel);
        store(&wide[ray * side + pixel], between(left, right, parts));
      }
    }
  }

  const Viewfinder& view_;
  const Draw& draw_;
  int row_ = -2;
  std::vector<QRgb> colours_, upper_, lower_;
};
