#pragma once

#include <QVector3D>
#include <bit>

/// Four numbers that the processor reckons with at once: the colour of a pixel, or something about four samples.
using Lanes = float __attribute__((vector_size(16)));
/// For each of the four whether something holds: all of its bits or none.
using LaneFlags = int __attribute__((vector_size(16)));

inline Lanes least(Lanes a, Lanes b) { return a < b ? a : b; }
inline Lanes most(Lanes a, Lanes b) { return a > b ? a : b; }

/// Blue, green, red and opacity as they lie in a pixel.
inline Lanes lanes(QVector3D colour, float opacity) { return Lanes{colour.z(), colour.y(), colour.x(), opacity}; }

/// One bit for each of the four.
inline unsigned bits(LaneFlags flags) {
  using Bits = bool __attribute__((ext_vector_type(4)));
  return std::bit_cast<quint8>(__builtin_convertvector(flags, Bits)) & 15u;
}

/// Four neighbours, wherever they lie.
template <class Four, class Number>
Four load(const Number* first) {
  static_assert(sizeof(Four) == 4 * sizeof(Number));
  Four four;
  std::memcpy(&four, first, sizeof four);
  return four;
}
template <class Four, class Number>
void store(Number* first, Four four) {
  static_assert(sizeof(Four) == 4 * sizeof(Number));
  std::memcpy(first, &four, sizeof four);
}
