#include "records/MatchReport.h"

#include <benchmark/benchmark.h>

#include <chrono>

#include "practice_server/world/MatchCards.h"

namespace {

constexpr std::size_t megabyte = 1'000'000;
constexpr std::chrono::milliseconds limit{50};  // longer than this, opening a match would be felt

/// A match in which as much happens as in many.
std::string eventfulReport() {
  World world{{}};
  const Json clubs = Matches::clubsOf(world, {.home = 0, .away = 1});
  Json report;
  for (unsigned seed = 0; report.dump().size() < megabyte; ++seed) {
    MatchSimulation match(clubs["home"], clubs["away"], true, seed);
    match.playOut();
    for (const auto& [half, minutes] : match.report().items()) {
      for (const auto& [minute, events] : minutes.items()) {
        Json& all = report[half][minute];
        for (const Json& event : events) all.push_back(event);
      }
    }
  }
  return report.dump();
}

/// From the text of the reply to the records.
void ReportOfAMegabyte(benchmark::State& state) {
  const std::string text = eventfulReport();
  std::chrono::steady_clock::duration quickest = std::chrono::hours(1);
  for (auto _ : state) {
    const auto start = std::chrono::steady_clock::now();
    benchmark::DoNotOptimize(recordFrom<Zarvo::MatchReport>(Json::parse(text)));
    quickest = std::min(quickest, std::chrono::steady_clock::now() - start);
  }
  if (quickest > limit) state.SkipWithError("A report takes longer than 50 ms");
}
BENCHMARK(ReportOfAMegabyte)->Unit(benchmark::kMillisecond);

}  // namespace
