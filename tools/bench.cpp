// The figures that say whether the client is quick: start, change of page, frames, memory. Rooms add theirs beside the
// code that they measure, as X_bench.cpp.

#include <benchmark/benchmark.h>

#include <QFile>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <chrono>
#include <cstdio>

#include "core/config/Config.h"
#include "platform/Assets.h"
#include "platform/FrameLoop.h"
#include "platform/Stage.h"
#include "platform/Templates.h"
#include "practice_server/PracticeServer.h"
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

void FrameOfAPage(benchmark::State& state) {
  for (auto _ : state) drawFrame();
}
BENCHMARK(FrameOfAPage)->Iterations(60)->Unit(benchmark::kMillisecond);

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
