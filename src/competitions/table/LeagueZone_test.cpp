#include "competitions/table/LeagueZone.h"

#include <gtest/gtest.h>

TEST(LeagueZone, EachLeagueHasItsOwn) {
  using League = Zarvo::Club::LeaguelLevelType;
  using enum LeagueZone;
  struct Case {
    League league;
    int division, place;
    LeagueZone zone;
  };
  for (const auto& [league, division, place, zone] : {Case{League::normal, 2, 1, Up},
                                                      {League::normal, 2, 7, Up},
                                                      {League::normal, 2, 8, Stay},
                                                      Case{League::normal, 2, 12, Stay},
                                                      {League::normal, 2, 13, Down},
                                                      {League::normal, 1, 16, Stay},
                                                      Case{League::silver, 1, 2, Up},
                                                      {League::silver, 1, 3, SecondUp},
                                                      {League::bronze, 4, 5, Stay},
                                                      Case{League::gold, 1, 2, SecondUp},
                                                      {League::gold, 1, 10, Stay},
                                                      {League::gold, 1, 11, Down}}) {
    EXPECT_EQ(leagueZone(league, division, place), zone) << int(league) << ", place " << place;
  }
}
