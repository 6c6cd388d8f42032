/*
 * Checks the orders that come out of moves and changed tactics, written as plain strings. Each
 * move is made in a fresh line-up of three players, and LiveOrder::after() gets that line-up as it
 * is after the move, together with whoever was displaced.
 */
#include "match_screens/live_tactics/LiveOrder.h"

#include "testing/Play.h"

using Player = LineUp::Player;
using testing::ElementsAre;

namespace {

/// The keeper and two forwards, one of them on the bench.
LineUp team() {
  std::vector<Player> players;
  for (const auto place : {Player::GK, Player::FC, Player::SUB5}) {
    // Ids are ten times the place, so an id in an expected order shows where its player began: 230
    // at FC, 290 at SUB5.
    players.emplace_back().id = 10 * place;
    players.back().fieldPositionEnum = place;
  }
  return {players, LineUp::Changes{}};
}

constexpr qint64 keeper = 10 * Player::GK, forward = 10 * Player::FC, substitute = 10 * Player::SUB5;

// Empty parameters keep their commas, which is why an order without a partner reads "sub 230,,".
QString write(const MatchOrder& order) { return order.command + " " + order.parameters.join(","); }

}  // namespace

TEST(LiveOrderTest, WhatAMoveMeansToTheServer) {
  struct Case {
    const char* what;
    qint64 player;
    LineUp::Position to;
    const char* order;
  };
  for (const Case& move : {Case{"a substitute comes", substitute, Player::FC, "sub 230,290,"},
                           Case{"the same, carried the other way", forward, Player::SUB5, "sub 230,290,"},
                           Case{"nobody comes for him", forward, Player::SUB1, "sub 230,,"},
                           Case{"two change places", keeper, Player::FC, "pos 10,230,"},
                           Case{"a free place", forward, Player::FCL, "pos 230,,fcl"}}) {
    SCOPED_TRACE(move.what);
    LineUp lineUp = team();
    const LineUp::Change change = lineUp.place(move.player, move.to);
    ASSERT_TRUE(change.isDone);
    EXPECT_EQ(write(LiveOrder::after(lineUp, move.player, change.displaced).told()), move.order);
  }
}

TEST(LiveOrderTest, OnlyWhatIsToBeOtherwiseIsOrdered) {
  const Zarvo::MatchClub::MatchData now{.mentality = 4, .attackingStyle = 2, .focus = 1};
  EXPECT_TRUE(ordersFor({}, now, now).empty());
  QStringList orders;
  for (const MatchOrder& order : ordersFor({}, now, {.mentality = 6, .attackingStyle = 2, .focus = 3})) {
    orders << write(order);
  }
  // The attacking style is 2 in both, so there is no "att"; "foc" precedes "men" because
  // ordersFor() compares them in that order.
  EXPECT_THAT(orders, ElementsAre("foc 3", "men 6"));
}
