/*
 * Checks, with no server or window, how the bar between two rivals is divided and how a reply is
 * read when parts of it are missing or have another form.
 */
#include "fans/section/FanSectionReply.h"

#include <gtest/gtest.h>

TEST(FanDuel, BarIsCutWhereTheScoreStands) {
  // At 0-0 the bar stands in the middle, as there is no sum to divide by. Otherwise it follows
  // home / (home + away): 318 / 670 = 0.4746, within 0.001 of 0.475.
  for (const auto& [home, away, share] :
       {std::tuple{0, 0, 0.5}, {0, 10, 0.001}, {10, 0, 0.999}, {3, 1, 0.75}, {318, 352, 0.475}}) {
    FanDuel duel;
    duel.score = {home, away};
    EXPECT_NEAR(duel.homeShare(), share, 0.001) << home << "-" << away;
  }
}

TEST(FanDuel, ReadsWhatThereIs) {
  const auto reply = recordFrom<FanSectionReply>(Json::parse(R"({
      "franchise": {"id": 7, "name_medium": "Pelcombe"}, "rank_info": {"clubs_count": 49, "clubs_ranks": {"clubs": [{"id": 1, "league_type": "sl", "division": 5}]}},
      "new_clubs": [], "quest_info": {"quest": {"type": "total_cash", "score": [3, 4], "replace": []}}})"));
  ASSERT_TRUE(reply.duel);
  EXPECT_EQ(reply.duel->shownScore(1).toStdString(), "4 M <sprite=4>");
  EXPECT_FALSE(reply.duel->isClaimable) << "no chest was told of";
  ASSERT_EQ(reply.best.size(), 1u);
  EXPECT_EQ(reply.best[0].league_division, 5);
  EXPECT_EQ(reply.best[0].league_type, Zarvo::Club::LeaguelLevelType::bronze);
  // An empty array in place of the object, or rewards without a quest, must not make a duel.
  for (const char* none : {R"({"quest_info": []})", R"({"quest_info": {"rewards": [{"rarity": 1}]}})"}) {
    EXPECT_FALSE(recordFrom<FanSectionReply>(Json::parse(none)).duel) << none;
  }
}
