#include <benchmark/benchmark.h>

#include <chrono>

#include "testing/tellTimes.h"
#include "training/dribble/DribbleFilm.h"

/// A run of the dribbling game at thirty pictures a second, by somebody who taps all the time.
static void PictureOfADribble(benchmark::State& state) {
  using Clock = std::chrono::steady_clock;
  QRandomGenerator random(1);
  DribbleRun run(true, random);
  DribbleFilm film{Zarvo::ClubKit()};
  film.draw(run, 0, {1280, 720});  // dresses everybody

  std::vector<double> times;
  double owed = 0;
  for (auto _ : state) {
    run.tap(false);
    for (owed += 1.0 / 30; owed >= DribbleRun::step; owed -= DribbleRun::step) run.advance();
    const Clock::time_point start = Clock::now();
    film.draw(run, 1, {1280, 720});
    times.push_back(std::chrono::duration<double, std::milli>(Clock::now() - start).count());
  }
  tellTimes(state, std::move(times));
}
BENCHMARK(PictureOfADribble)->Iterations(300)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();
