/*
 * Checks how a reply about the world tour is read from JSON, and the small calculations made from
 * it for levels, prizes and the progress bar. One test feeds a whole reply, with empty lists and
 * nulls in place of objects; the others go through pairs of input and expected value, chosen
 * mostly at the limits where the result changes.
 */
#include "competitions/tour/WorldTourReply.h"

#include <gmock/gmock.h>

#include "competitions/tour/WorldTourTier.h"

TEST(WorldTour, TheFirstMatchWithoutResultComesNext) {
  const auto reply = recordFrom<WorldTourReply>(Json::parse(R"({
    "user": {"notifications": {"live_matches": [{"match_id": 43000000009}, {}]}},
    "data": {"league_status": "not_entered", "wt_amount": 3,
             "lifetime_rewards": [{"points": 2, "claimed": true}, {"points": 10, "claimable": true}],
             "tour": {"number": 1, "bonus_points": 5, "matches": [
               {"match_id": 7, "result": "0-2", "result_text": "loss", "points": 0, "club": []},
               {"match_id": 43000000009, "club": {"name": "Praia Dourada"}}, {"club": null}]}}})"));
  // The match with "0-2" counts as played, so next() is the second one, whose id also stands in
  // live_matches. That id is too large for 32 bits.
  ASSERT_TRUE(reply.tour && reply.tour->next());
  EXPECT_EQ(reply.tour->next()->club.name, "Praia Dourada");
  EXPECT_EQ(reply.tour->lastOutcome(), "loss");
  EXPECT_EQ(reply.tour->bonusPoints, 0) << "not before the tour is complete";
  EXPECT_TRUE(reply.isLive(*reply.tour->next()));
  EXPECT_TRUE(reply.isIntroduction());
  ASSERT_TRUE(reply.claimable());
  EXPECT_EQ(reply.claimable()->points, 10);

  // Here data is an empty list instead of an object, and reading must still succeed.
  const auto empty = recordFrom<WorldTourReply>(Json::parse(R"({"error": "no_matches", "data": []})"));
  EXPECT_FALSE(empty.tour || empty.claimable() || empty.isIntroduction());
}

TEST(WorldTour, PointsLeadThroughTheLevels) {
  using enum WorldTourTier;
  for (const auto& [points, tier] : {std::pair(0, ROOKIE),
                                     {149, ROOKIE},
                                     {150, BEGINNER},
                                     {399, BEGINNER},
                                     {400, INTERMEDIATE},
                                     {1000, EXPERT},
                                     {1999, EXPERT},
                                     {2000, MASTER}}) {
    EXPECT_EQ(GetUserTier(points), tier) << points;
  }
}

TEST(WorldTour, TheBarEndsAtThePrizeThatHasJustBeenReached) {
  std::vector<LifetimeReward> prizes(4);
  for (int i = 0; i < 4; ++i) prizes[std::size_t(i)].points = 100 * (i + 1);
  // Prize i of n stands at (i + 0.5) / n of the bar, so the four are at 0.125, 0.375, 0.625 and
  // 0.875. 150 points lie halfway between the first two, hence 0.25; one point past the last prize
  // fills the bar.
  for (const auto& [points, share] :
       {std::pair(0, 0.0), {50, 0.0625}, {100, 0.125}, {150, 0.25}, {400, 0.875}, {401, 1.0}}) {
    EXPECT_DOUBLE_EQ(shareOf(prizes, points), share) << points;
  }
  EXPECT_EQ(shareOf({}, 100), 0);
}

TEST(WorldTour, APrizeIsPicturedByItsSize) {
  // A size without a picture of its own takes a smaller one: cash7 is shown as cash6.
  for (const auto& [image, sprite] : {std::pair("cash3", "shop/cash3"),
                                      {"credits2", "shop/credits2"},
                                      {"cash7", "shop/cash6"},
                                      {"cash", "effects/cash"},
                                      {"trainingcamp1", "tour/camp"},
                                      {"", "effects/cash"}}) {
    LifetimeReward prize;
    prize.image = image;
    EXPECT_EQ(prize.sprite(), sprite) << image;
  }
}

TEST(WorldTour, ThePrizeThatIsPlayedForIsAheadOrWaits) {
  std::vector<LifetimeReward> prizes(3);
  for (int i = 0; i < 3; ++i) prizes[std::size_t(i)].points = 5 * (i + 1);
  for (const auto& [points, next] : {std::pair(0, 5), {5, 10}, {14, 15}, {15, 0}}) {
    EXPECT_EQ(nextPrize(prizes, points), next) << points;
  }
  // A prize that waits goes before the one ahead: 12 points would lead to 15, but 10 can be
  // claimed.
  prizes[1].isClaimable = true;
  EXPECT_EQ(nextPrize(prizes, 12), 10);
}
