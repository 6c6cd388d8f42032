/*
 * Checks how a player is read from JSON and what is then derived from the record: availability,
 * line on the field, youth and the falling price. Most cases parse a small text through the helper
 * below and look at single fields. Several of them pin down what remains when a value is missing
 * or cannot be read.
 */
#include "records/Player.h"

#include <gtest/gtest.h>

using Zarvo::Player;

namespace {
Player player(const char* text) { return Player::PlayerFromToken(Json::parse(text)); }
}  // namespace

TEST(PlayerRecord, ReadsWhatTheServerTells) {
  // The id is 2^53 + 1, which a double cannot hold, so a detour through floating point would
  // change it. Routine and a rating come as texts and must still become numbers.
  const Player keeper = player(R"({
    "id": 9007199254740993, "country": "nl", "training_type": "homegrown", "skills": [23, 18, 6, 26, 21, 13, 7, 11, 18, 9],
    "skill_sum": {"a": 5, "d": 3, "g": 0}, "routine": "1.5", "name": {"full_name": "Ada Vale"}, "type_int": 2,
    "custom_training": {"specialist_skill": 4, "regime": []}, "training_gains": [2, 3], "training_skillsum_increases": [],
    "free_agent": {"is_bought": false, "price": 4}, "club": {"name": "Rovers"}, "contract_status": "retiring",
    "history": [{"season": 3, "club": {"name": "Rovers"}, "avg_rating": "6.5"}, {"season": "last"}, {"season": 5}],
    "appearance": {"hair_band": 0, "boots": {"color3": "0041FF", "pattern": 2}, "face": {"ears": 0.5}}})");

  EXPECT_EQ(keeper.id, 9007199254740993);
  EXPECT_EQ(keeper.skills[Player::headingoroneonones], 21);
  EXPECT_EQ(keeper.skills[Player::finishingorditribution], 9);
  EXPECT_EQ(keeper.TopSkillValue(), 1);
  EXPECT_EQ(keeper.routine, 1.5f);
  EXPECT_EQ(keeper.name.fullName, "Ada Vale");
  EXPECT_TRUE(keeper.homegrown);
  EXPECT_TRUE(keeper.IsRetired());
  // An empty list counts as a regime that is present, whereas an empty list of quality gains below
  // leaves that optional empty.
  EXPECT_TRUE(keeper.customTraining->regime);
  // Two gains are enough here, although the skills themselves need the full ten.
  EXPECT_EQ(keeper.trainingGains->at(Player::stamina), 3);
  EXPECT_FALSE(keeper.trainingGainQualities);
  EXPECT_TRUE(keeper.IsForSaleInShop());
  EXPECT_EQ(keeper.club->name, "Rovers");
  // The second row fails on its season, which also drops the readable third one. The player's
  // other members are still read.
  ASSERT_EQ(keeper.playerTransfer.size(), 1u);
  EXPECT_EQ(keeper.playerTransfer[0].avg_rating, 6.5f);
  EXPECT_TRUE(keeper.appearance->has_hairBand);
  EXPECT_EQ(keeper.appearance->boots->boots_pattern, "2");
  EXPECT_EQ(keeper.appearance->face->ears, 0.5f);
  EXPECT_FALSE(keeper.appearance->kit);
}

TEST(PlayerRecord, WhatIsNotToldIsHarmless) {
  const Player unknown = player(R"({"id": 7})");
  EXPECT_EQ(unknown.trainingCost, -1);
  EXPECT_FALSE(unknown.IsYouth());
  // Without any status the default isFit = true holds.
  EXPECT_TRUE(unknown.status.canPlay());
  EXPECT_FALSE(unknown.IsForSaleInShop());
  EXPECT_EQ(unknown.TopSkillValue(), 0);
}

TEST(PlayerRecord, ABrokenPlayerKeepsWhatCameBefore) {
  // Nine skills are one too few. The reader's order decides what survives, not that of the text:
  // club_id is read before the skills, wage after them.
  const Player broken = player(R"({"wage": 500, "club_id": 12, "skills": [1, 2, 3, 4, 5, 6, 7, 8, 9]})");
  EXPECT_EQ(broken.clubID, 12);
  EXPECT_EQ(broken.skills[0], 0);
  EXPECT_EQ(broken.wage, 0);
  // Five elements give two players, but a null in place of the list itself throws.
  EXPECT_EQ(Player::PlayersFromToken(Json::parse(R"([{}, null, {"id": 1}, 5, {"id": "one"}])")).size(), 2u);
  EXPECT_THROW(Player::PlayersFromToken(Json()), std::exception);
}

TEST(PlayerRecord, IsAvailableOnlyWhenFitHealthyAndNotBanned) {
  // Only "red" bans a player; "ban" has no effect. A status that is told without is_fit, as in the
  // last case, means not fit.
  const std::pair<const char*, bool> cases[] = {{R"({"injury": 0, "ban": 1, "is_fit": true})", true},
                                                {R"({"is_fit": true, "red": 2})", false},
                                                {R"({"is_fit": true, "injury": 3600})", false},
                                                {R"({"yellow": 1})", false}};
  for (const auto& [status, canPlay] : cases) {
    const std::string json = std::string(R"({"status": )") + status + "}";
    EXPECT_EQ(player(json.c_str()).status.canPlay(), canPlay) << status;
  }
}

// The types lie at the edges of their lines: 5 is the last defender, 14 the last winger, who
// counts as a midfielder, and 15 the first forward. With midfield and defence tied at 20, midfield
// wins. Youth ends between 17 years, 2 months, 8 days and the day after.
TEST(PlayerRecord, KnowsItsLineAndAge) {
  using Line = Player::PlayerTypeSimplified;
  EXPECT_EQ(player(R"({"type_int": 5})").TypeSimplified(), Line::defender);
  EXPECT_EQ(player(R"({"type_int": 14})").TypeSimplified(), Line::midfielder);
  EXPECT_EQ(player(R"({"type_int": 15})").TypeSimplified(), Line::attacker);
  EXPECT_EQ(player(R"({"skill_sum": {"a": 10, "m": 20, "d": 20}})").FieldPosToInt(), 2);
  EXPECT_EQ(player(R"({"skill_sum": {"g": 25}})").FieldPosToInt(), 4);
  EXPECT_TRUE(player(R"({"age": {"years": 17, "months": 2, "days": 8}})").IsYouth());
  EXPECT_FALSE(player(R"({"age": {"years": 17, "months": 2, "days": 9}})").IsYouth());
}

// Fractions are cut off: 1.99 s at 10 per second is 19.9, so 19. After 9.9 s the price is 901,
// still above 900; at 10 s it would be 900, and the result is 0.
TEST(PlayerRecord, AFallingPriceStopsAboveTheLowest) {
  const Player::Transfer listing{.price = 1000, .min_price = 900, .drop_per_second = 10};
  EXPECT_EQ(ZarvoHelper::AmountPlayePriceHasBeenReduced(1.99, listing), 19);
  EXPECT_EQ(ZarvoHelper::AmountPlayePriceHasBeenReduced(9.9, listing), 99);
  EXPECT_EQ(ZarvoHelper::AmountPlayePriceHasBeenReduced(10, listing), 0);
}
