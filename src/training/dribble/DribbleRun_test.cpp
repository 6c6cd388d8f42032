#include "training/dribble/DribbleRun.h"

#include <gtest/gtest.h>

namespace {

using Duel = DribbleRun::Duel;

std::size_t count(const DribbleRun& run, Duel duel) { return std::size_t(std::ranges::count(run.duels(), duel)); }

/// Looks ahead as nobody can, but needs a moment between two dodges as everybody does.
bool hasWayThrough(const DribbleRun& run, double sinceDodge, int& triesLeft) {
  constexpr double restBetweenDodges = 0.45;  // seconds
  constexpr int stepsAtOnce = 3;
  if (run.isOver()) return true;
  for (const bool dodges : {false, true}) {
    if ((dodges && (sinceDodge < restBetweenDodges || run.isChangingLane())) || --triesLeft < 0) continue;
    DribbleRun next = run;
    if (dodges) next.tap(run.lane() == 0);
    for (int i = 0; i < stepsAtOnce; ++i) next.advance();
    const double rested = dodges ? 0 : sinceDodge + stepsAtOnce * DribbleRun::step;
    if (count(next, Duel::Tackle) == count(run, Duel::Tackle) && hasWayThrough(next, rested, triesLeft)) return true;
  }
  return false;
}

/// Taps so often a second on his own side, and dodges each defender who is about to reach him.
DribbleRun played(DribbleRun run, double taps) {
  double nextTap = 0;
  while (!run.isOver()) {
    run.advance();
    const bool isClose = std::ranges::any_of(run.defenders(), [&](const auto& defender) {
      return defender.isLunging && !defender.isGone && !defender.hasHit && defender.lane == run.lane() &&
             defender.z > DribbleRun::runnerZ - 4.2 && defender.z < DribbleRun::runnerZ;
    });
    if (isClose && !run.isChangingLane()) run.tap(run.lane() == 0);
    if (taps == 0 || run.time() < nextTap) continue;
    nextTap = run.time() + 1 / taps;
    run.tap(run.lane() == 1);
  }
  return run;
}

}  // namespace

TEST(DribbleRun, EveryRunHasAWayThrough) {
  QRandomGenerator random(1);
  for (int i = 0; i < 300; ++i) {
    int triesLeft = 200'000;
    EXPECT_TRUE(hasWayThrough(DribbleRun(false, random), 1, triesLeft)) << "run " << i;
  }
}

TEST(DribbleRun, WhoPlaysWellGetsMuchAndWhoSleepsGetsNothing) {
  QRandomGenerator random(2);
  int good = 0, tackles = 0;
  constexpr int runs = 200;
  for (int i = 0; i < runs; ++i) {
    const DribbleRun run(false, random);
    const DribbleRun well = played(run, 8);
    good += well.result() - 100;
    tackles += int(count(well, Duel::Tackle));
    EXPECT_EQ(well.duels().size(), std::size_t(DribbleRun::defenderCount));

    DribbleRun slept = run;
    while (!slept.isOver()) slept.advance();
    EXPECT_EQ(slept.result(), 100);
    EXPECT_EQ(count(slept, Duel::Tackle), std::size_t(DribbleRun::defenderCount));
  }
  EXPECT_GT(good / runs, 17);
  EXPECT_LT(double(tackles) / runs, 0.3);
}

TEST(DribbleRun, ATackleCostsUpToTwentyPointsButNeverTheLast) {
  QRandomGenerator random(3);
  for (const auto& [points, left] : {std::pair(25, 5), {12, 1}, {1, 1}, {0, 0}}) {
    for (const bool isEasy : {false, true}) {
      DribbleRun run(isEasy, random);
      for (int tap = 0; tap < 2 * points; ++tap) run.tap(false);
      while (run.duels().empty()) run.advance();
      EXPECT_EQ(run.points(), isEasy ? points : left);
    }
  }
}

TEST(DribbleRun, ATapWhileTheLaneChangesOnlyCounts) {
  QRandomGenerator random(4);
  DribbleRun run(false, random);
  run.tap(true);
  run.tap(false);
  EXPECT_EQ(run.lane(), 1);
  EXPECT_EQ(run.points(), 1);
  for (double time = 0; time <= DribbleRun::laneChange; time += DribbleRun::step) run.advance();
  run.tap(false);
  EXPECT_EQ(run.lane(), 0);
}

TEST(DribbleRun, TheLastScoreIsTheBonus) {
  for (const auto& [score, result] : {std::pair(95, 100), {117, 100}, {118, 101}, {171, 115}, {186, 118}, {190, 120}}) {
    EXPECT_EQ(DribbleRun::resultOf(score), result) << score;
  }
}
