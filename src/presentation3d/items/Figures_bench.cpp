#include <benchmark/benchmark.h>

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QFile>
#include <QThread>
#include <algorithm>

#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "presentation3d/drawing/drawScene.h"
#include "presentation3d/items/PlayerModel.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "presentation3d/model/Studio.h"
#include "presentation3d/model/fromRecords.h"

namespace {

/// Nobody looks like another one, so that no kept picture helps.
Zarvo::Player nextPlayer() {
  static int number = 0;
  Zarvo::Player player = ScriptForDefaultZarvoSelectionModel::Player();
  player.appearance->head_type = ++number % 12;
  player.appearance->hair_style = 1 + number % 28;
  player.appearance->hair_color = QStringLiteral("%1").arg(number * 977 % 0xffffff, 6, 16, QChar('0'));
  return player;
}

double residentMegabytes() {
  QFile pages("/proc/self/statm");
  if (!pages.open(QIODevice::ReadOnly)) return 0;
  return pages.readAll().split(' ').value(1).toDouble() * 4096 / 1e6;
}

/// One frame as the player gets it, without waiting for the clock.
double frameMilliseconds() {
  QElapsedTimer timer;
  timer.start();
  frameLoop().step();
  QCoreApplication::processEvents();
  benchmark::DoNotOptimize(stage().window().grabWindow());
  return double(timer.nsecsElapsed()) / 1e6;
}

/// What the page before has begun must not count.
void settle() {
  constexpr int frames = 2 * FrameLoop::framesPerSecond;
  for (int i = 0; i < frames; ++i) {
    frameMilliseconds();
    QThread::msleep(20);
  }
}

void PortraitOnOneThread(benchmark::State& state) {
  const Studio& studio = Studio::at(Studio::Distance::Far);
  for (auto _ : state) {
    const Zarvo::Player player = nextPlayer();
    Outfit outfit = toOutfit(player);
    outfit.view = View::Head;
    const Appearance appearance = toAppearance(player);
    const Placement figure = studio.place(appearance, outfit, PlayerPoses::portrait);
    benchmark::DoNotOptimize(drawScene({portraitCamera(*figure.mesh, appearance), {figure}}, {160, 160}));
  }
}
BENCHMARK(PortraitOnOneThread)->Unit(benchmark::kMillisecond);

/// A list opens: until its last face is there, no frame may be late.
void TwentyFiveNewPortraits(benchmark::State& state) {
  std::vector<double> frames;
  settle();
  for (auto _ : state) {
    std::vector<PhotoShootRequester*> rows;
    for (int i = 0; i < 25; ++i) {
      rows.push_back(copyTemplate<PhotoShootRequester>("Portrait", stage().canvas()));
      rows.back()->setPosition(QPointF(i % 13 * 90, i / 13 * 90));
      rows.back()->SetTexture(nextPlayer());
    }
    const auto isThere = [](const PhotoShootRequester* row) { return row->rawImage->hasImage(); };
    while (!std::all_of(rows.begin(), rows.end(), isThere)) frames.push_back(frameMilliseconds());
    for (PhotoShootRequester* row : rows) row->destroy();
    frameLoop().step();
  }
  std::sort(frames.begin(), frames.end());
  state.counters["median_frame_ms"] = frames[frames.size() / 2];
  state.counters["slowest_frame_ms"] = frames.back();
}
BENCHMARK(TwentyFiveNewPortraits)->Iterations(10)->Unit(benchmark::kMillisecond);

/// Six figures run; what counts is how often they are seen in a new place.
void SixFiguresThatMove(benchmark::State& state) {
  constexpr int figures = 6;
  const double before = residentMegabytes();
  std::vector<PlayerModel*> runners;
  int pictures = 0;
  for (int i = 0; i < figures; ++i) {
    auto* runner = new PlayerModel(stage().canvas());
    runner->setVisible(false);
    runner->setPosition(QPointF(i * 210, 60));
    runner->setSize(QSizeF(230, 600));
    runner->SetPlayer(nextPlayer());
    runner->PlayerAnimPose("MG_run_loop");
    runner->setVisible(true);
    QObject::connect(runner, &Picture::changed, [&pictures] { ++pictures; });
    runners.push_back(runner);
  }
  QElapsedTimer timer;
  timer.start();
  for (auto _ : state) {
    const double spent = frameMilliseconds();
    const double rest = 1000.0 / FrameLoop::framesPerSecond - spent;
    if (rest > 0) QThread::usleep(static_cast<unsigned long>(rest * 1000));
  }
  state.counters["pictures_a_second"] = pictures * 1000.0 / figures / double(timer.elapsed());
  state.counters["megabytes_more"] = residentMegabytes() - before;
  for (PlayerModel* runner : runners) runner->destroy();
  frameLoop().step();
}
BENCHMARK(SixFiguresThatMove)->Iterations(120)->Unit(benchmark::kMillisecond);

}  // namespace
