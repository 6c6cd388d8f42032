#include "club/players/ClubPlayers.h"

#include <gtest/gtest.h>

namespace {

Zarvo::Player player(qint64 id, int matches, Zarvo::Player::SkillSum sum) {
  Zarvo::Player one;
  one.id = id;
  one.matches = matches;
  one.skillSum = sum;
  return one;
}

}  // namespace

TEST(ClubPlayers, AreSortedByMatchesThenLineThenQuality) {
  const ClubPlayers club({player(1, 5, {90, 40, 20, 0}), player(2, 5, {0, 0, 0, 70}), player(3, 9, {10, 20, 30, 0}),
                          player(4, 5, {95, 40, 20, 0}), player(5, 5, {10, 60, 60, 0})});
  std::vector<qint64> ids;
  for (const Zarvo::Player& one : club.players) ids.push_back(one.id);
  EXPECT_EQ(ids, (std::vector<qint64>{3, 2, 5, 4, 1}));
}

TEST(ClubPlayers, TheFirstOfEqualsIsTheBestOfHisLine) {
  // With two equal qualities he counts for the line further up the field.
  const ClubPlayers club({player(1, 0, {50, 50, 10, 0}), player(2, 0, {0, 0, 0, 70}), player(3, 9, {0, 0, 0, 70})});
  ASSERT_TRUE(club.best[0] && club.best[3]);
  EXPECT_EQ(club.best[0]->id, 2);
  EXPECT_EQ(club.best[3]->id, 1);
  EXPECT_FALSE(club.best[1] || club.best[2]);
}
