#include "competitions/ladder/LadderRanking.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

/// Places from one to another, each of the club with that number.
std::vector<LadderRanksScrollerData> places(int from, int to) {
  std::vector<LadderRanksScrollerData> rows;
  for (int place = from; place <= to; ++place) {
    LadderRanksScrollerData& row = rows.emplace_back();
    row.club.id = row.rankPosition = place;
  }
  return rows;
}

std::vector<int> numbers(const std::vector<LadderRanksScrollerData>& rows) {
  std::vector<int> numbers;
  for (const auto& row : rows) numbers.push_back(row.rankPosition);
  return numbers;
}

}  // namespace

TEST(LadderRanking, WhoIsFarDownSeesHimselfBelowTheBest) {
  LadderRanking ranking;
  ranking.add({.ranks = places(1, 21), .around = places(30, 34)}, 32);
  EXPECT_THAT(numbers(ranking.top()), ElementsAre(1, 2, 3));
  EXPECT_THAT(numbers(ranking.below(32)), ElementsAre(30, 31, 32, 33, 34));
  EXPECT_TRUE(ranking.showMore()) << "they are there already";
  EXPECT_EQ(ranking.top().size(), 20u);
  EXPECT_EQ(ranking.below(32).size(), 5u);

  EXPECT_FALSE(ranking.showMore());
  ranking.add({.ranks = places(21, 36), .around = places(30, 34)}, 32);
  EXPECT_EQ(numbers(ranking.top()), numbers(places(1, 36)));
  EXPECT_TRUE(ranking.below(32).empty());
  EXPECT_FALSE(ranking.goesOn());
}

TEST(LadderRanking, NoPlaceIsShownTwice) {
  LadderRanking ranking;
  ranking.add({.ranks = places(1, 21), .around = places(19, 23)}, 21);
  ranking.showMore();
  EXPECT_THAT(numbers(ranking.below(21)), ElementsAre(21, 22, 23)) << "the neighbours above him are in the list";
  ranking.add({.ranks = places(20, 30), .around = places(19, 23)}, 21);  // one has fallen back by a place meanwhile
  EXPECT_EQ(numbers(ranking.top()), numbers(places(1, 30)));
}

TEST(LadderRanking, WhoIsNearTheTopSeesTheWholePage) {
  LadderRanking ranking;
  ranking.add({.ranks = places(1, 21), .around = places(3, 7)}, 5);
  EXPECT_EQ(ranking.top().size(), 20u);
  EXPECT_TRUE(ranking.below(5).empty());
  EXPECT_TRUE(ranking.goesOn());
}
