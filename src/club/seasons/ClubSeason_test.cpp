#include "club/seasons/ClubSeason.h"

#include <gtest/gtest.h>

namespace {

struct Case {
  const char* round;
  Honour running, past;
};

}  // namespace

TEST(ClubSeason, TrophiesAreWonWhenTheSeasonIsOver) {
  const Case cases[]{{"won", {.words = "1/1"}, {Honour::Trophy}},   {"runnerup", {.words = "1/1"}, {Honour::Silver}},
                     {"semi", {.words = "1/2"}, {Honour::Bronze}},  {"1/8", {.words = "1/8"}, {.words = "1/8"}},
                     {"not_drawn", {.words = "-"}, {.words = "-"}}, {"", {.words = "-"}, {.words = "-"}}};
  for (const auto& [round, running, past] : cases) {
    ClubSeason season;
    season.cupRound = season.championsLeagueRound = round;
    EXPECT_EQ(cupHonour(season), past) << round;
    EXPECT_EQ(championsLeagueHonour(season), past) << round;
    season.isRunning = true;
    EXPECT_EQ(cupHonour(season), running) << round;
  }
}

TEST(ClubSeason, TheFirstThreeOfALeagueGetMore) {
  ClubSeason season;
  season.place = 1;
  EXPECT_EQ(leagueHonour(season), Honour{Honour::Trophy});
  season.place = 3;
  EXPECT_EQ(leagueHonour(season), Honour{Honour::Bronze});
  season.isRunning = true;
  EXPECT_EQ(leagueHonour(season), Honour{.words = "3"});
}

TEST(ClubSeason, OnlyTheNewestIsRunning) {
  const auto reply = recordFrom<ClubSeasonsReply>(Json::parse(
      R"({"stats": [{"season": 4, "division": 2, "league_type": "sl", "rank": 1}, {"season": 3, "division": 1}]})"));
  ASSERT_EQ(reply.seasons.size(), 2u);
  EXPECT_TRUE(reply.seasons[0].isRunning);
  EXPECT_FALSE(reply.seasons[1].isRunning);
  EXPECT_GT(reply.seasons[0].height(), reply.seasons[1].height());
}
