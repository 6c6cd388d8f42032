/*
 * Checks the rules by playing whole runs. A search that looks ahead proves that the runs drawn can
 * be survived untouched, and a simulated player who obeys DodgeAdvice shows what that is worth.
 * Both rely on a run being a value that can be copied and played on. The seeds are fixed, so the
 * same runs come each time.
 */
#include "training/dribble/DodgeAdvice.h"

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
    // The whole search shares one budget of tries; once it is used up the answer is false, even if
    // a way might exist.
    if ((dodges && (sinceDodge < restBetweenDodges || run.isChangingLane())) || --triesLeft < 0) continue;
    DribbleRun next = run;
    if (dodges) next.tap(run.lane() == 0);
    for (int i = 0; i < stepsAtOnce; ++i) next.advance();
    // Three steps are 0.06 seconds, so eight rounds without a dodge are enough rest.
    const double rested = dodges ? 0 : sinceDodge + stepsAtOnce * DribbleRun::step;
    // A new tackle ends this branch; otherwise the search goes deeper until the run is over.
    if (count(next, Duel::Tackle) == count(run, Duel::Tackle) && hasWayThrough(next, rested, triesLeft)) return true;
  }
  return false;
}

/// Taps six times a second on his own side, and does what the sign says so many seconds after he sees it.
DribbleRun played(DribbleRun run, double reaction) {
  constexpr double betweenTaps = 1 / 6.0;
  constexpr int stepsInFrame = 2;
  DodgeAdvice advice;
  double nextTap = 0, seenSince = 0;
  while (!run.isOver()) {
    for (int i = 0; i < stepsInFrame; ++i) run.advance();
    advice.look(run);
    if (!advice.isGiven()) {
      // Moves along while there is no sign, so the reaction is timed from the last look without
      // one.
      seenSince = run.time();
    } else if (run.time() - seenSince >= reaction) {
      // The free half dodges; his own half, tapped below, only brings points.
      run.tap(run.lane() == 0);
    }
    if (run.time() < nextTap) continue;
    nextTap = run.time() + betweenTaps;
    run.tap(run.lane() == 1);
  }
  return run;
}

}  // namespace

TEST(DribbleRun, EveryRunHasAWayThrough) {
  QRandomGenerator random(1);
  for (int i = 0; i < 300; ++i) {
    int triesLeft = 200'000;
    // Starting with a full second of rest, he may dodge at once.
    EXPECT_TRUE(hasWayThrough(DribbleRun(false, random), 1, triesLeft)) << "run " << i;
  }
}

TEST(DribbleRun, WhoObeysTheSignIsNeverTackledAndWhoSleepsGetsNothing) {
  QRandomGenerator random(2);
  constexpr int runs = 250;  // of each kind
  for (const double reaction : {0.0, 0.15, 0.3}) {
    int bonus = 0;
    for (int i = 0; i < runs; ++i) {
      const DribbleRun run = played(DribbleRun(false, random), reaction);
      bonus += run.result() - 100;
      EXPECT_EQ(count(run, Duel::Tackle), 0u);
      // Five duels also mean that the run lasted until the last defender was past.
      EXPECT_EQ(run.duels().size(), std::size_t(DribbleRun::defenderCount));
    }
    // On average a run has to bring 15 of the 20 per cent.
    EXPECT_GE(bonus, 15 * runs) << reaction;
  }
  for (int i = 0; i < runs; ++i) {
    const DribbleRun tapped = played(DribbleRun(false, random), 1);
    EXPECT_LE(tapped.result(), 105) << "tapping alone is not enough";
    EXPECT_LE(played(DribbleRun(true, random), 1).result(), 112) << "nor is it in the first runs";

    DribbleRun slept(false, random);
    while (!slept.isOver()) slept.advance();
    // He stays in the left lane, where all five follow him, and has no points.
    EXPECT_EQ(slept.result(), 100);
    EXPECT_EQ(count(slept, Duel::Tackle), std::size_t(DribbleRun::defenderCount));
  }
}

TEST(DribbleRun, ATackleCostsUpToTwentyPointsButNeverTheLast) {
  QRandomGenerator random(3);
  for (const auto& [points, left] : {std::pair(25, 5), {12, 1}, {1, 1}, {0, 0}}) {
    for (const bool isEasy : {false, true}) {
      DribbleRun run(isEasy, random);
      // Two taps make a point, and the left half is his own, so he keeps his lane and runs into
      // the first defender.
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
  // This sum grows just like the run's own changeTime_, so the loop cannot end before the change
  // of lane does, whatever the rounding.
  for (double time = 0; time <= DribbleRun::laneChange; time += DribbleRun::step) run.advance();
  run.tap(false);
  EXPECT_EQ(run.lane(), 0);
}

TEST(DribbleRun, TheLastScoreIsTheBonus) {
  // 117 comes to 100.79 and is cut to 100, while 118 comes to 101.05.
  for (const auto& [score, result] : {std::pair(95, 100), {117, 100}, {118, 101}, {171, 115}, {186, 118}, {190, 120}}) {
    EXPECT_EQ(DribbleRun::resultOf(score), result) << score;
  }
}
