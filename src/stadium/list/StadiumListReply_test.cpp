#include "stadium/list/StadiumListReply.h"

#include "testing/Play.h"

using Status = StadiumUpgradeCellData::Status;

TEST(StadiumListReply, StarsAndBarsTellTheLevel) {
  const struct {
    const char* json;
    Status status;
    int star, bars;
  } cases[] = {
      {R"({"level": 12, "can_upgrade": true, "upgrade_cost": 5})", Status::Open, 10, 2},
      {R"({"level": 12, "upgrade_cost": 5})", Status::Open, 5, 2},
      {R"({"level": 10, "upgrade_finished": 0})", Status::Complete, 5, 5},
      {R"({"level": 10, "can_upgrade": true, "upgrade_cost": 5})", Status::Open, 10, 0},
      {R"({"level": 4, "upgrade_cost": 5})", Status::Open, 0, 4},
      {R"({"level": 7, "upgrade_finished": 60})", Status::Building, 5, 2},
      {R"({"level": 0, "upgrade_finished": 0})", Status::Locked, 0, 0},
      {R"({"level": 3})", Status::Complete, 0, 3},
      {R"({"level": 999, "upgrade_finished": 0})", Status::Complete, 0, 4},
  };
  for (const auto& [json, status, star, bars] : cases) {
    const auto facility = recordFrom<StadiumUpgradeCellData>(Json::parse(json));
    EXPECT_EQ(facility.status(), status) << json;
    EXPECT_EQ(facility.condition().star, star) << json;
    EXPECT_EQ(facility.condition().bars, bars) << json;
  }
}

TEST(StadiumListReply, OffersTheUpgradeThatBringsMostForTheMoney) {
  const auto reply = recordFrom<StadiumListReply>(Json::parse(R"({"stadium": {"facilities": {
      "seats": {"level": 1, "upgrade_cost": 100, "next_level": {"match_revenue": 1}},
      "food": {"level": 1, "upgrade_cost": 200, "next_level": {"match_revenue": 2, "home_advantage": 1}},
      "roof": {"level": 1, "upgrade_cost": 900, "next_level": {"match_revenue": 9}},
      "pitch": {"level": 0}}}})"));
  const std::pair<int, QString> cases[] = {{500, "food"}, {150, "seats"}, {50, "seats"}, {1000, "roof"}};
  for (const auto& [cash, best] : cases) EXPECT_EQ(reply.bestUpgrade(cash)->type, best) << cash;
}

TEST(StadiumListReply, BeginsWithWhatIsBuiltFirstAndEndsWithWhatNobodyKnows) {
  const auto reply = recordFrom<StadiumListReply>(Json::parse(R"({"stadium": {"facilities": {
      "sauna": {"level": 1}, "roof": {"level": 1}, "seats": {"level": 1}, "pitch": {"level": 1, "next_level":
      {"match_revenue": 1, "home_advantage": 2, "injury_reduction": 3}}}}})"));
  QStringList order;
  for (const StadiumUpgradeCellData& facility : reply.facilities) order << facility.type;
  EXPECT_EQ(order, QStringList({"seats", "pitch", "roof", "sauna"}));
  EXPECT_EQ(reply.find("pitch")->nextLevel, (Boosts{std::nullopt, 2, 3, std::nullopt})) << "two are shown";
  EXPECT_EQ(reply.find("sauna")->name(), "sauna");
}
