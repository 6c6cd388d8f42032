#include "fans/rankings/FranchiseRanking.h"

#include <gtest/gtest.h>

namespace {

Zarvo::Franchise franchise(qint64 id, bool isActive = true) {
  Zarvo::Franchise one;
  one.id = id;
  one.country = "de";
  one.active = isActive;
  return one;
}

FranchisesReply page(qint64 from, int size) {
  FranchisesReply reply{.own = franchise(43)};
  for (int i = 0; i < size; ++i) reply.franchises.push_back(franchise(from + i));
  return reply;
}

}  // namespace

TEST(FranchiseRanking, GoesOnWithoutAGapOrARepeatedRow) {
  FranchiseRanking ranking;
  ranking.add(page(1, 21));
  EXPECT_TRUE(ranking.goesOn());
  ranking.add(page(20, 21));  // the last one has lost a place meanwhile
  ranking.add(page(41, 5));
  EXPECT_FALSE(ranking.goesOn());
  ASSERT_EQ(ranking.franchises().size(), 44u);
  for (std::size_t i = 0; i < 39; ++i) EXPECT_EQ(ranking.franchises()[i].id, qint64(i) + 1);
}

TEST(FranchiseRanking, OneWithoutFansHidesNothingBehindIt) {
  FranchisesReply reply = page(1, 21);
  reply.franchises[20].active = reply.franchises[2].active = false;
  FranchiseRanking ranking;
  ranking.add(reply);
  EXPECT_EQ(ranking.franchises().size(), 19u);
  EXPECT_TRUE(ranking.goesOn());
}

TEST(FranchiseRanking, TheOwnOneStandsBelowUntilItsPlaceIsReached) {
  FranchiseRanking ranking;
  ranking.add(page(1, 21));
  EXPECT_TRUE(ranking.ownBelow(""));
  EXPECT_TRUE(ranking.ownBelow("de"));
  EXPECT_FALSE(ranking.ownBelow("es"));
  ranking.add(page(40, 10));
  EXPECT_FALSE(ranking.ownBelow(""));
}
