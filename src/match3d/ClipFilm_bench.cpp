#include <benchmark/benchmark.h>

#include <chrono>
#include <cmath>

#include "match3d/ClipFilm.h"
#include "testing/tellTimes.h"

/// A free kick at thirty pictures a second: eight players, goal, pitch and crowd.
static void PictureOfAClip(benchmark::State& state) {
  using Clock = std::chrono::steady_clock;
  Zarvo::MatchClubs clubs;
  clubs.home.players.resize(11);
  clubs.away.players.resize(11);
  MatchAction action;
  action.vid = {.id = "freekick1", .empty = false};
  const ClipAction clip(action, clubs);
  ClipFilm film(clip, true);
  film.draw(0, {1280, 632});  // dresses everybody

  std::vector<double> times;
  for (auto _ : state) {
    const Clock::time_point start = Clock::now();
    film.draw(std::fmod(double(times.size()) / 30, clip.clipLenght), {1280, 632});
    times.push_back(std::chrono::duration<double, std::milli>(Clock::now() - start).count());
  }
  tellTimes(state, std::move(times));
}
BENCHMARK(PictureOfAClip)->Iterations(300)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();
