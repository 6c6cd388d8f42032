/*
 * Plays the handshake with simulated users and checks what each way of playing wins. play() uses
 * the seeds 1 to 200, so the distractions are the same in every run, and makes a move before each
 * step.
 */
#include "club/sponsors/HandshakeGame.h"

#include <gtest/gtest.h>

#include <cmath>
#include <functional>

namespace {

struct Result {
  double bonus = 0;  // on average
  double seconds = 0;
};

/// What somebody wins who plays like that, on average of many negotiations.
Result play(const std::function<void(HandshakeGame&)>& move) {
  constexpr int negotiations = 200;
  Result all;
  for (quint32 seed = 1; seed <= negotiations; ++seed) {
    HandshakeGame game(seed);
    while (!game.isOver()) {
      move(game);
      game.advance();
    }
    all.bonus += double(game.bonus()) / negotiations;
    all.seconds += (HandshakeGame::length - game.timeLeft()) / negotiations;
  }
  return all;
}

void dismissAll(HandshakeGame& game) {
  for (std::size_t thing = 0; thing < HandshakeGame::thingsOnTheTable; ++thing) game.dismiss(thing);
}

}  // namespace

TEST(HandshakeGameTest, SkillWinsAndNothingElseDoes) {
  const Result careful = play([](HandshakeGame& game) {
    // Near enough to lure him, and still short of a touch, which comes at 401.
    game.drag(game.his() + 415);
    dismissAll(game);
  });
  EXPECT_GE(careful.bonus, 18);

  const Result asleep = play([](HandshakeGame&) {});
  EXPECT_EQ(asleep.bonus, 0);
  EXPECT_NEAR(asleep.seconds, HandshakeGame::length, 0.1);

  const Result careless = play([](HandshakeGame& game) { game.drag(game.his() + 415); });  // lets the phone ring
  EXPECT_LT(careless.bonus, careful.bonus - 5);

  // The second step already touches, with the hands 401 apart. As this hand is not pulled back,
  // the warning lasts until the time is up.
  const Result greedy = play([](HandshakeGame& game) { game.drag(-8); });
  EXPECT_LE(greedy.bonus, 1);

  // Runs on from game to game, so they do not all start at the same point of the swing.
  double time = 0;
  const Result rubbing = play([&time](HandshakeGame& game) { game.drag(200 + 212 * std::sin((time += 0.02) * 9)); });
  EXPECT_LE(rubbing.bonus, 3);
}

TEST(HandshakeGameTest, AnEarlyTouchIsForgivenOnce) {
  HandshakeGame game(1);
  const auto reachOut = [&game] {
    for (int i = 0; i < 100; ++i) {
      game.drag(-8);
      game.advance();
    }
  };
  reachOut();
  EXPECT_TRUE(game.isWarning());
  EXPECT_FALSE(game.isOver());
  game.drag(HandshakeGame::start);
  EXPECT_FALSE(game.isWarning());
  // Lets the game see the hands apart. Without this step the next contact would count as the old
  // one and would not end the game.
  game.advance();
  reachOut();
  EXPECT_TRUE(game.isOver());
  EXPECT_LE(game.bonus(), 1);
}
