/*
 * Measures how long a frame takes while a bracket of 128 clubs is scrolled and moved. The clubs
 * and results are made up here, and the board goes through them as a user would: down the first
 * column in sight, then one round on.
 */
#include "competitions/brackets/KnockOutScroller.h"

#include <benchmark/benchmark.h>

#include <QCoreApplication>
#include <QElapsedTimer>

#include "competitions/brackets/KnockOutTie.h"
#include "platform/scene/Templates.h"
#include "testing/tellTimes.h"

namespace {

Zarvo::Fixture::Team_Info club(int number) {
  Zarvo::ClubKit kit;
  kit.shirt_pattern = QString::number(number % 20);
  // Six hex digits with zeros in front, so club 1 gets 011171. Neighbours differ clearly in
  // colour, and no two of the 128 share one.
  kit.shirt_color_1 = QStringLiteral("%1").arg(number * 70'001 % 0xffffff, 6, 16, QChar('0'));
  return {.name_medium = QStringLiteral("Club %1").arg(number),
          .manager_name = QStringLiteral("Manager %1").arg(number),
          .country = number % 2 ? "de" : "es",
          .id = number,
          .clubkit = kit};
}

/// The club with the lower number always wins.
std::vector<KnockOutRound> bracketOf(int clubs) {
  std::vector<KnockOutRound> rounds;
  // The distance between opponents doubles with each round: 1 meets 2, then 3, then 5. The number
  // of clubs must be a power of two, or later rounds would name clubs that don't exist.
  for (int step = 1; step < clubs; step *= 2) {
    KnockOutRound& round = rounds.emplace_back();
    for (int number = 1; number <= clubs; number += 2 * step) {
      Zarvo::Fixture match;
      match.homeTeam_Info = club(number);
      match.awayTeam_Info = club(number + step);
      match.show_score = true;
      match.home_score = 2;
      match.away_score = 1;
      round.rows.push_back(std::make_shared<KnockOutTie>(KnockOutTie::Fixtures{match}));
    }
  }
  return rounds;
}

/// Down all 64 ties of the first round, then on to the final.
void FrameOfABracketOf128(benchmark::State& state) {
  auto* board = copyTemplate<KnockOutScroller>("KnockOutScroller", stage().canvas());
  board->setSize({1232, 612});
  board->SetupScroller(bracketOf(128), 0);
  std::vector<double> times;
  for (auto _ : state) {
    QElapsedTimer timer;
    timer.start();
    Scroller& list = *board->Column(board->FirstInSight()).list;
    const bool isAtTheEnd = !list.goesOn();
    // Move changes the first column in sight at once, so the next frame already scrolls the new
    // one.
    isAtTheEnd ? board->Move(1) : list.setPosition(list.position() + 60);
    frameLoop().step();
    QCoreApplication::processEvents();
    // Grabbing the window makes it draw, so the time includes the drawing and not just the changes
    // to the scene.
    benchmark::DoNotOptimize(stage().window().grabWindow());
    times.push_back(double(timer.nsecsElapsed()) / 1e6);
  }
  board->destroy();
  tellTimes(state, std::move(times));
}
// The number of frames is fixed, so that each run covers the same stretch of the board.
BENCHMARK(FrameOfABracketOf128)->Iterations(200)->Unit(benchmark::kMillisecond);

}  // namespace
