#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <vector>

/// What a benchmark prints beside its mean: the middle one of these times, and within which 95 % of them stay.
/// In milliseconds.
inline void tellTimes(benchmark::State& state, std::vector<double> times) {
  std::ranges::sort(times);
  state.counters["median_ms"] = times[times.size() / 2];
  state.counters["95%_within_ms"] = times[times.size() * 95 / 100];
}
