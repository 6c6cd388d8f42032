/*
 * Pins down what is concluded from server data: a facility's state, the lines of its requirements,
 * when it can be built and where the builders are. Records come from JSON through recordFrom(),
 * which takes the parsing in as well, or from stadium(), which sets nothing but levels.
 */
#include "stadium/StadiumReply.h"

#include "testing/Play.h"

namespace {

using enum SlideOverStates;

Facility facility(const char* json) { return recordFrom<Facility>(Json::parse(json)); }

/// A stadium in which all facilities but one have this level.
StadiumReply stadium(int level, UpgradeType other = UpgradeType::ROOF, int otherLevel = 0) {
  StadiumReply reply;
  reply.facilities.emplace();
  for (Facility& one : *reply.facilities) one.level = level;
  (*reply.facilities)[std::size_t(other)].level = otherLevel;
  return reply;
}

}  // namespace

// For "ready" the requirements and the level decide together: without requirements level 0 is
// READY but level 3 is LOCKED, and unmet requirements lock even level 0. A state that isn't known
// gives READY, here at level 2.
TEST(StadiumReply, WhatTheServerSaysDecidesTheState) {
  const struct {
    const char* json;
    SlideOverStates state;
  } cases[] = {
      {R"({"state": "ready", "level": 0})", READY},
      {R"({"state": "ready", "level": 3})", LOCKED},
      {R"({"state": "ready", "level": 3, "upgrade_requirements": null})", LOCKED},
      {R"({"state": "ready", "level": 3, "upgrade_requirements": {"passed": true}})", READY},
      {R"({"state": "ready", "level": 0, "upgrade_requirements": {"passed": false}})", LOCKED},
      {R"({"state": "unavailable", "level": 0})", LOCKED},
      {R"({"state": "upgrading", "level": 2})", UPGRADING},
      {R"({"state": "fully_upgraded", "level": 25})", FULLY_UPGRADED},
      {R"({"state": "under_water", "level": 2})", READY},
  };
  for (const auto& [json, state] : cases) EXPECT_EQ(facility(json).GetFacilityState(), state) << json;
}

TEST(StadiumReply, RequirementsStandInTheirOrder) {
  const Facility roof = facility(R"({"upgrade_requirements": {"passed": false,
      "league_division": {"passed": true, "req_division": 4},
      "staff": {"passed": true, "req_staff": 1},
      "facilities": {"seats": {"passed": false, "req_lvl": 8, "req_min_lvl": 3}},
      "wt_points": {"passed": true, "req_wp_points": 120}}})");
  const auto lines = roof.upgrade_requirements->lines();
  // The order is fixed by lines(), not by the JSON, which names the league first and the world
  // tour points last.
  ASSERT_EQ(lines.size(), 4u);
  EXPECT_TRUE(lines[0].isMet && lines[0].text.contains("120"));
  EXPECT_FALSE(lines[1].isMet);
  // The 5 stands nowhere in the JSON: it is 8 - 3.
  EXPECT_TRUE(lines[1].text.contains("Seats") && lines[1].text.contains("5"));
  EXPECT_TRUE(lines[3].text.contains("4"));
}

TEST(StadiumReply, FacilitiesComeWhenTheFirstOnesHaveGrown) {
  using enum UpgradeType;
  EXPECT_TRUE(stadium(0).isDue(SEATS));
  EXPECT_FALSE(stadium(4).isDue(PITCH));
  // stadium() leaves the roof at level 0 here, and that doesn't hold the pitch back.
  EXPECT_TRUE(stadium(5).isDue(PITCH));
  EXPECT_FALSE(stadium(5, PARKING, 4).isDue(VIP));
  EXPECT_TRUE(stadium(10).isDue(ROOF));
  // The medical center depends on the pitch, too, but level 5 is enough there while the others
  // have 10.
  EXPECT_TRUE(stadium(10, PITCH, 5).isDue(MEDICAL));
  EXPECT_FALSE(stadium(10, PITCH, 4).isDue(MEDICAL));
}

TEST(StadiumReply, BuildersAreWhereTheClockRuns) {
  const StadiumReply reply = recordFrom<StadiumReply>(Json::parse(R"({"stadium": {
      "boosts": {"match_revenue": 12.5, "prev_facility": "parking"},
      "facilities": {"parking": {"upgrade_finished": 30}, "seats": {"upgrade_finished": 0}, "pitch": {"upgrade_finished": 9},
                     "food": {"next_level": {"match_revenue_acc": 4}}}}})"));
  // Seats have a lower number than parking, but a clock at 0 means no builders.
  EXPECT_EQ(reply.upgrading(), UpgradeType::PARKING);
  EXPECT_EQ(reply.boosts[std::size_t(Boost::MatchRevenue)], 12.5);
  EXPECT_FALSE(reply.boosts[std::size_t(Boost::HomeAdvantage)]);
  EXPECT_EQ(reply.of(UpgradeType::FOOD).next_level->at(std::size_t(Boost::MatchRevenue)), 4);
  EXPECT_EQ(reply.of(UpgradeType::FOOD).level, -1);
  // -2 tells a reply without any facilities from one that has the facility but no level for it,
  // which gives -1.
  EXPECT_EQ(StadiumReply().of(UpgradeType::FOOD).level, -2);
}
