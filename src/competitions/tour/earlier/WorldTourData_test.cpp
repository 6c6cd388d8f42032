/*
 * Checks that replies of the earlier world tour are read even where parts are missing or
 * malformed, and that the current country, the outcomes and the chests follow from them.
 */
#include "competitions/tour/earlier/WorldTourData.h"

#include <gmock/gmock.h>

TEST(EarlierWorldTour, WhatCanBeReadOfACountryIsKept) {
  const auto reply = recordFrom<EarlierTourReply>(Json::parse(R"({
    "world_tour": [
      {"country": "br", "done": true, "claimed": true, "matches": []},
      {"country": "jp", "active": true, "points": 4, "matches": [{"result": "2-1", "points": 3, "match_id": 43000000001},
        {"result": "x-x", "franchise": null}, {"result": "1-1", "points": 1}]},
      {"country": "it", "points": "many", "done": true}],
    "rewards": {"grand_prize": {"gift_rarity": 5},
                "country": [{"min_points": 5, "gift_rarity": 0}, {"min_points": 9, "gift_rarity": 2}]}})"));
  ASSERT_EQ(reply.countries.size(), 3u);
  ASSERT_EQ(reply.current(), 1u);
  const WorldTourData& country = reply.countries[1];
  // Two matches have a score, but only one counts: played() stops at the first unplayed match,
  // which "x-x" marks.
  EXPECT_EQ(country.played(), 1u);
  EXPECT_EQ(country.matches[0].outcome, "win");
  EXPECT_FALSE(country.hasRewardWaiting());
  EXPECT_EQ(reply.countries[2].country, "it");
  // The unreadable points come before done in the order of reading.
  EXPECT_FALSE(reply.countries[2].done);
  // 8 points reach only the chest at 5, 9 points also the one at 9.
  for (const auto& [points, rarity] : {std::pair(4, 0), {8, 0}, {9, 2}}) EXPECT_EQ(reply.chestFor(points), rarity);
}

TEST(EarlierWorldTour, IsReadThoughThereAreNoPrizes) {
  const auto reply = recordFrom<EarlierTourReply>(Json::parse(R"({"next_world_tour": 60, "rewards": []})"));
  EXPECT_EQ(reply.nextTourIn, 60);
  EXPECT_TRUE(reply.chests.empty());
}
