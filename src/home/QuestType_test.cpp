/*
 * Checks that the scope matters for score_top_x, and that the last type still reaches the last
 * term.
 */
#include "home/QuestType.h"

#include "testing/Play.h"

TEST(QuestType, HasATerm) {
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("score_top_x", "country"), "Game/Quests/goals_topx_country");
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("score_top_x", ""), "Game/Quests/goals_topx_fan");
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("stadium_facilities", ""), "Game/Quests/stadium2");
  // Names must match in case, too.
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("Score_Top_X", "country"), "");
}
