#include "shop/bank/CashOffer.h"

#include <gtest/gtest.h>

namespace {

using Stage = CashOffer::Stage;

struct Case {
  const char* reply;
  Stage stage;
  qint64 cost, cash;  // as they are now
};

}  // namespace

TEST(CashOffer, SaysWhatTheBankGivesAndTakes) {
  const Case cases[]{
      {R"({"cost": 0, "cash": 0})", Stage::UsedUp, 0, 0},
      {R"({"cost": 0, "cash": 50000})", Stage::Free, 0, 50000},
      {R"({"cost": 150, "cash": 0})", Stage::UsedUp, 150, 0},
      {R"({"cost": 150, "cash": 50000, "offer": []})", Stage::Paid, 150, 50000},
      {R"({"cost": 60, "cash": 9, "offer": {"type": "cash_price", "price_off": 25}})", Stage::Paid, 45, 9},
      {R"({"cost": 10, "cash": 9, "offer": {"type": "cash_price", "price_off": 33}})", Stage::Paid, 6, 9},
      {R"({"cost": 10, "cash": 100000, "offer": {"type": "cash_extra", "percent_extra": 50}})", Stage::Paid, 10,
       150000},
      {R"({"cost": -1, "cash": 100000, "offer": {"type": "cash_extra", "percent_extra": 50}})", Stage::UsedUp, -1,
       100000},
      {R"({"cost": 10, "cash": 9, "offer": {"type": "cash_extra", "percent_extra": 1e304}})", Stage::Paid, 10,
       9'000'000'000'000'000'000},
      {R"({"cost": 10, "cash": 9, "offer": {"type": "free_beer", "price_off": 50}})", Stage::Paid, 10, 9}};
  for (const Case& one : cases) {
    const auto offer = recordFrom<CashOffer>(Json::parse(one.reply));
    EXPECT_EQ(offer.stage(), one.stage) << one.reply;
    EXPECT_EQ(offer.costNow(), one.cost) << one.reply;
    EXPECT_EQ(offer.cashNow(), one.cash) << one.reply;
  }
}
