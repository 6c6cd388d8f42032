/*
 * Checks how a reply is read: whom an offer reaches, how reduced prices are rounded, and which
 * camps can be won. Each test adds its own part to one common reply.
 */
#include "training/camps/CampsReply.h"

#include <gtest/gtest.h>

namespace {

// The offer goes in behind the training values, so its text has to start with a comma.
CampsReply replyWith(const char* offer, const char* open = "[false, true, true, true]") {
  const QByteArray text =
      QByteArray(R"({"cost": {"camp_open": )") + open +
      R"(, "camp_cost": [0, 0, 45, 99], "next_season": 172800}, "training_values": [[1, 2, 3], [4, 5, 1], [2, 2, 2]])" +
      offer + "}";
  return recordFrom<CampsReply>(Json::parse(text.toStdString()));
}

}  // namespace

TEST(CampsReply, AnOfferLowersPricesOfOpenCampsOnly) {
  constexpr auto offer =
      R"(, "offer": {"type": "training_camp_price", "expires_in": 60, "price_off": {"2": 10, "3": 20}})";
  const CampsReply reply = replyWith(offer);
  // Camp 1 is open, but the offer has no "1".
  EXPECT_EQ(reply.camps[0].priceOff, 0);
  EXPECT_EQ(reply.camps[1].reducedPrice(), 40);  // of 40.5
  EXPECT_EQ(reply.camps[2].reducedPrice(), 79);
  EXPECT_EQ(reply.offerExpiresIn, 60);

  // With all camps closed the offer is not even read, so its time stays 0 too.
  const CampsReply closed = replyWith(offer, "[false, false, false, false]");
  EXPECT_EQ(closed.offerExpiresIn, 0);
  EXPECT_EQ(closed.camps[1].priceOff, 0);
}

TEST(CampsReply, ABoostAddsBalls) {
  const CampsReply reply = replyWith(
      R"(, "offer": {"type": "training_camp_ti", "expires_in": 60, "ti": {"2": 30}, "bonus_values": [[1, 1, 1], [1, 2, 1], [1, 1, 1]]})");
  // Without a boost the camp's [1, 1, 1] is not taken.
  EXPECT_EQ(reply.camps[0].bonusBalls, CampsReply::Balls());
  EXPECT_EQ(reply.camps[1].bonusBalls, (CampsReply::Balls{1, 2, 1}));
  EXPECT_EQ(reply.camps[1].reducedPrice(), 45);
}

TEST(CampsReply, AWonCampHasToBeOneOfTheThree) {
  EXPECT_EQ(replyWith(R"(, "bonus_pack": {"camp_id": 2, "id": 77})").bonusPack->id, 77);
  EXPECT_THROW(replyWith(R"(, "bonus_pack": {"camp_id": 4, "id": 77})"), std::exception);
}
