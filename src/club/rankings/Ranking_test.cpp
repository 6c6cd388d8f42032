#include "club/rankings/Ranking.h"

#include <gtest/gtest.h>

namespace {

Zarvo::Club club(qint64 id) {
  Zarvo::Club one;
  one.id = id;
  one.country = "de";
  return one;
}

RankingReply page(qint64 from, int size) {
  RankingReply reply{.own = club(30)};
  for (int i = 0; i < size; ++i) reply.clubs.push_back(club(from + i));
  return reply;
}

}  // namespace

TEST(Ranking, GoesOnWhenThereIsOneMoreThanAPage) {
  Ranking ranking;
  ranking.add(page(1, 21));
  EXPECT_TRUE(ranking.goesOn());
  EXPECT_EQ(ranking.clubs().size(), 20u);
  ranking.add(page(20, 20));  // the last one has lost a place meanwhile
  EXPECT_FALSE(ranking.goesOn());
  EXPECT_EQ(ranking.clubs().size(), 39u);
}

TEST(Ranking, TheOwnClubStandsBelowUntilItsPlaceIsReached) {
  Ranking ranking;
  ranking.add(page(1, 21));
  EXPECT_TRUE(ranking.ownBelow(30, ""));
  EXPECT_TRUE(ranking.ownBelow(30, "de"));
  EXPECT_FALSE(ranking.ownBelow(30, "dk"));
  EXPECT_FALSE(ranking.ownBelow(99, ""));  // somebody else's record
  ranking.add(page(21, 20));
  EXPECT_FALSE(ranking.ownBelow(30, ""));
}
