/*
 * Feeds hand-written JSON through youthReplyFrom and checks what comes out: prices under wishes
 * and offers, chances raised by an offer, and the states in which there is nothing to choose. The
 * first two tests share one pair of pulls, costing 0.9 and 250, and vary only the text added
 * behind them.
 */
#include "academy/YouthReply.h"

#include <gtest/gtest.h>

namespace {

// The text in more lands inside data, right behind the pulls, so it must be empty or begin with a
// comma.
YouthReply replyWith(const char* more, const char* pulls = R"([
    {"type": 0, "cost": 0.9, "available": true, "chances": [20, 1]},
    {"type": 2, "cost": 250, "available": true, "chances": [40, 80]}])") {
  return youthReplyFrom(Json::parse(std::string(R"({"data": {"pulls": )") + pulls + more + "}}"));
}

}  // namespace

TEST(YouthReply, PricesFollowOffersOrElseTheWishes) {
  struct Case {
    const char* name;
    const char* more;
    std::array<qint64, 3> prices;  // without a wish, with one, with two
  };
  constexpr auto factors = R"(, "cost_multiplier_pos_or_style": 1.1, "cost_multiplier_pos_and_style": 1.5)";
  const std::string offer =
      std::string(factors) + R"(, "offer": {"type": "youth_price", "expires_in": 60, "price_off": )";
  // The lists go by type: 20 stands at index 2 and turns the 250 of type 2 into 200, while 30
  // stands at type 1, which neither pull has. Under either offer the wish factors no longer count.
  const std::string forIt = offer + "[0, 0, 20]}", forOthers = offer + "[0, 30]}";
  for (const Case& price :
       {Case{"plain", "", {250, 250, 250}}, Case{"wishes", factors, {250, 275, 375}},
        Case{"offer", forIt.c_str(), {200, 200, 200}}, Case{"offer for another", forOthers.c_str(), {250, 250, 250}}}) {
    SCOPED_TRACE(price.name);
    const YouthReply reply = replyWith(price.more);
    for (int wishes = 0; wishes < 3; ++wishes) {
      EXPECT_EQ(reply.priceOf(reply.pulls[1], wishes), price.prices[std::size_t(wishes)]);
      // A cost of 0.9 comes out as 0, whatever the wishes.
      EXPECT_EQ(reply.priceOf(reply.pulls[0], wishes), 0);
    }
  }
}

TEST(YouthReply, AnOfferOfPotentialRaisesChancesToAHundredAtMost) {
  const auto with = [](int seconds) {
    const std::string offer =
        R"(, "offer": {"type": "youth_pot", "potential": [0, 0, 50], "expires_in": )" + std::to_string(seconds) + "}";
    return replyWith(offer.c_str());
  };
  const YouthReply reply = with(60);
  // 40 raised by 50 per cent is 60; 80 would become 120 and stops at 100.
  EXPECT_EQ(reply.pulls[1].raisedChance(0), 60);
  EXPECT_EQ(reply.pulls[1].raisedChance(1), 100);
  EXPECT_EQ(with(0).pulls[1].raisedChance(0), 40) << "it has ended";
}

TEST(YouthReply, KnowsWhenThereIsNothingToChoose) {
  const auto from = [](const char* text) { return youthReplyFrom(Json::parse(text)); };
  EXPECT_TRUE(from(R"({"error": "season_update"})").isSeasonUpdate);
  EXPECT_TRUE(from(R"({"data": {"season_update": true}})").isSeasonUpdate);
  EXPECT_TRUE(from(R"({"data": {"pulls": []}})").isSeasonUpdate);
  EXPECT_TRUE(from(R"({"data": {"is_first_pull": true}})").isFirstPull);
  const YouthReply resting = replyWith("", R"([{"type": 1, "cost": 5, "available": false, "free_in": 70}])");
  EXPECT_FALSE(resting.canChoose());
  EXPECT_FALSE(resting.isSeasonUpdate);

  std::string many = "[{}";
  // Nine pulls with marks at index 3 and 6: seven are kept, and the later mark counts.
  for (int type = 1; type < 9; ++type) many += type % 3 ? ", {}" : R"(, {"show_first": true})";
  const YouthReply reply = replyWith("", (many + "]").c_str());
  EXPECT_EQ(reply.pulls.size(), 7u);
  EXPECT_EQ(reply.shownFirst, 6u);
}
