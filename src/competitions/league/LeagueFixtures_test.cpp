#include "competitions/league/LeagueFixtures.h"

#include <gtest/gtest.h>

TEST(LeagueFixtures, OpenAtTheDayOfTheNextOwnMatch) {
  constexpr qint64 ownClub = 7;
  std::vector<Zarvo::Fixture> season(30);
  for (const int own : {3, 20, 29}) season[std::size_t(own)].awayTeam_Info = Zarvo::Fixture::Team_Info{.id = ownClub};
  season[3].show_score = true;

  const LeagueFixtures fixtures(season, ownClub);
  EXPECT_EQ(fixtures.rows.size(), 33u) << "three days have a head";
  EXPECT_EQ(fixtures.firstShown, 15);
  EXPECT_EQ(LeagueFixtures(season, 1).firstShown, 0) << "a foreign league opens at its first day";
}
