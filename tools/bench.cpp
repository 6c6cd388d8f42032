// The figures that say whether the client is quick: start, change of page, frames, memory. Rooms add theirs beside the
// code that they measure, as X_bench.cpp.

#include <benchmark/benchmark.h>

#include <QFile>
#include <QGuiApplication>
#include <QMouseEvent>
#include <QTemporaryDir>
#include <algorithm>
#include <chrono>
#include <cstdio>

#include "academy/Youth_Slide.h"
#include "core/config/Config.h"
#include "home/ManagerHub_Slide.h"
#include "platform/device/Assets.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "practice_server/PracticeServer.h"
#include "tactics/page/Tactics_Slide.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

namespace {

using Clock = std::chrono::steady_clock;
const Clock::time_point programStart = Clock::now();

void drawFrame() {
  frameLoop().step();
  QCoreApplication::processEvents();
  benchmark::DoNotOptimize(stage().window().grabWindow());
}

bool isShown(const QPointer<OrvanePage>& before) {
  const PageManager& pages = PageManager::Instance();
  return pages.CurrentPage && pages.CurrentPage != before && pages.CurrentUI_Page->opacity() > 0;
}

/// From the start of the program until the first page can be seen.
void StartToFirstPage(benchmark::State& state) {
  for (auto _ : state) {
    copyTemplate("Scenes/AppInitializer", stage().canvas());
    while (!isShown(nullptr)) drawFrame();
    state.SetIterationTime(std::chrono::duration<double>(Clock::now() - programStart).count());
  }
}
BENCHMARK(StartToFirstPage)->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);

/// From the wish for another page until it can be seen; the frames in between don't wait for the clock.
void PageSwap(benchmark::State& state) {
  for (auto _ : state) {
    const QPointer<OrvanePage> before = PageManager::Instance().CurrentPage;
    PageManager::Instance().ReloadPage();
    while (!isShown(before)) drawFrame();
  }
}
BENCHMARK(PageSwap)->Iterations(10)->Unit(benchmark::kMillisecond);

/// Frames in which something moves: most players feel the slow ones, so these count.
template <class Move>
void measureFrames(benchmark::State& state, const Move& move) {
  std::vector<double> times;
  for (auto _ : state) {
    const Clock::time_point start = Clock::now();
    move();
    drawFrame();
    times.push_back(std::chrono::duration<double, std::milli>(Clock::now() - start).count());
  }
  std::sort(times.begin(), times.end());
  state.counters["median_ms"] = times[times.size() / 2];
  state.counters["95%_within_ms"] = times[times.size() * 95 / 100];
}

void FrameOfTheHome(benchmark::State& state) {
  measureFrames(state, [] {});
}
BENCHMARK(FrameOfTheHome)->Iterations(200)->Unit(benchmark::kMillisecond);

void FrameOfALongList(benchmark::State& state) {
  const auto* home = qobject_cast<ManagerHub_Slide*>(PageManager::Instance().CurrentSlide.data());
  if (!home || home->fixtures->GetRows().empty()) return state.SkipWithError("The home page has no fixtures");
  Scroller& list = *home->fixtures;
  Scroller::Rows rows = list.GetRows();
  rows.resize(10'000, rows.front());
  list.SetRows(rows);
  measureFrames(state, [&] { list.setPosition(list.position() + 60); });
}
BENCHMARK(FrameOfALongList)->Iterations(1000)->Unit(benchmark::kMillisecond);

void touch(QEvent::Type type, QPointF place) {
  const Qt::MouseButtons held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
  QMouseEvent event(type, place, place, type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton, held, {});
  QCoreApplication::sendEvent(&stage().window(), &event);
}

/// A player is carried across the pitch and over the list.
void FrameOfTheLineUp(benchmark::State& state) {
  PageManager& pages = PageManager::Instance();
  pages.ShowPage(PageState::Page_Tactics);
  const auto slide = [&] { return qobject_cast<Tactics_Slide*>(pages.CurrentSlide.data()); };
  while (!slide() || slide()->tacticsField->lineUp().squad().empty()) drawFrame();
  for (int frame = 0; frame < FrameLoop::framesPerSecond; ++frame) drawFrame();
  const QPointF player(1060, 180);
  touch(QEvent::MouseButtonPress, player);
  while (!slide()->sidebar->isActive()) drawFrame();
  double way = 0;
  measureFrames(state, [&] {
    way += 0.05;
    touch(QEvent::MouseMove, QPointF(640 + 500 * std::cos(way), 400 + 250 * std::sin(way)));
  });
  touch(QEvent::MouseButtonRelease, player);
}
BENCHMARK(FrameOfTheLineUp)->Iterations(300)->Unit(benchmark::kMillisecond);

/// A pack bursts, and three cards fly out and turn.
void FrameOfAYouthSearch(benchmark::State& state) {
  PageManager& pages = PageManager::Instance();
  pages.ShowPage(PageState::Page_Youth);
  const auto slide = [&] { return qobject_cast<Youth_Slide*>(pages.CurrentSlide.data()); };
  while (!slide() || !slide()->coach->welcomeHolder->isActiveInScene()) drawFrame();
  slide()->coach->buttonWelcomePull->ButtonClick();
  while (!slide()->youthCards->isActive()) drawFrame();
  measureFrames(state, [] {});
}
BENCHMARK(FrameOfAYouthSearch)->Iterations(350)->Unit(benchmark::kMillisecond);

void printMemory() {
  QFile status("/proc/self/status");
  if (!status.open(QIODevice::ReadOnly)) return;
  for (const QByteArray& line : status.readAll().split('\n')) {
    if (line.startsWith("VmRSS")) std::printf("%s\n", line.constData());
  }
}

}  // namespace

int main(int argc, char** argv) {
  const QTemporaryDir data;
  qputenv("ZYK_DATA", data.path().toUtf8());
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  benchmark::Initialize(&argc, argv);
  QGuiApplication application(argc, argv);
  openAssets();
  const PracticeServer server({});
  Config::SetDomain(server.address());
  Stage stage;
  stage.open(QSize(1280, 720));
  benchmark::RunSpecifiedBenchmarks();
  printMemory();
  return 0;
}
