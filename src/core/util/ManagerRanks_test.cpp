#include "core/util/ManagerRanks.h"

#include "testing/Play.h"

TEST(ManagerRanks, FollowFromTheReputation) {
  const struct {
    int level;
    ManagerRankType rank;
  } cases[]{
      {0, ManagerRankType::Novice},     {1, ManagerRankType::Novice},     {9, ManagerRankType::WellKnown},
      {10, ManagerRankType::Respected}, {11, ManagerRankType::Reputable}, {20, ManagerRankType::Alien},
      {21, ManagerRankType::Novice},
  };
  for (const auto& [level, rank] : cases) {
    EXPECT_EQ(ZarvoHelper::GetManagerRankTypeFromReputationLevel(level), rank) << level;
  }
  EXPECT_EQ(ZarvoHelper::GetManagerRankTextFromManagerWorldRank(16), "World-famous");
}
