#include "shop/codes/PromoGames.h"

#include <gtest/gtest.h>

TEST(PromoGames, ShowsTheGamesInTheirOrderAndTheCodesThatAreLeft) {
  const auto reply = recordFrom<PromoGamesReply>(Json::parse(R"({
    "games": {"qeb": {"claimed": true, "reward": 150}, "tomorrow": {}, "kavelund": {"reward": 25}},
    "promos_enabled": ["vorn", "tomorrow", "qeb", "zarvo"],
    "promo_codes": {"qeb": {"code": "A", "claimed": true, "show": false},
                    "vorn": {"code": "B", "claimed": true, "show": true}}})"));
  ASSERT_EQ(reply.games.size(), 2u);
  EXPECT_EQ(reply.games[0].key, "kavelund");
  EXPECT_TRUE(reply.games[1].isClaimed);
  ASSERT_EQ(reply.codes.size(), 2u);
  EXPECT_EQ(reply.codes[0].key, "zarvo");
  EXPECT_TRUE(reply.codes[0].isOpen && reply.codes[0].code.isEmpty());
  EXPECT_TRUE(reply.codes[1].isUsed);
}

TEST(PromoGames, GivesNoCodesToWhoHasNotComeFarEnough) {
  const auto reply = recordFrom<PromoGamesReply>(Json::parse(R"({"games": [], "promos_enabled": ["zarvo"]})"));
  EXPECT_TRUE(reply.games.empty());
  ASSERT_EQ(reply.codes.size(), 1u);
  EXPECT_FALSE(reply.codes[0].isOpen);
}
