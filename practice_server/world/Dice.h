#pragma once

#include <cstdint>
#include <random>

/// The world's chance, small enough to be saved with it: the same seed gives the same throws.
struct Dice {
  using result_type = std::uint64_t;
  std::uint64_t state = 0;

  static constexpr result_type min() { return 0; }
  static constexpr result_type max() { return UINT64_MAX; }
  result_type operator()() {
    std::uint64_t mixed = state += 0x9e3779b97f4a7c15;
    mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
    return mixed ^ (mixed >> 31);
  }

  int pick(int from, int to) { return std::uniform_int_distribution<int>(from, to)(*this); }
  bool happens(double chance) { return std::uniform_real_distribution<>(0, 1)(*this) < chance; }
  template <typename List>
  auto& oneOf(List& list) {
    return list[std::size_t(pick(0, int(std::size(list)) - 1))];
  }
};
