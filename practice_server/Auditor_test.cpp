/*
 * Runs whole seasons with Auditor and Career in worlds whose clock stands still, and expects no
 * faults from either; the last test puts a limit on how long new seats take to pay.
 */
#include "practice_server/Auditor.h"
#include "practice_server/Career.h"

#include <gmock/gmock.h>

#include "practice_server/world/Stadium.h"

TEST(PracticeWorld, KeepsItsWordSeasonAfterSeason) {
  World world({.clock = [] { return qint64(1'800'000'000); }});
  Auditor auditor(world);
  for (int i = 0; i < 6; ++i) {
    const Auditor::Season season = auditor.playSeason();
    EXPECT_THAT(season.faults, testing::IsEmpty()) << "season " << season.number;
    // Without this, a season with nothing promised and nothing paid would pass.
    EXPECT_GT(season.promised, 0);
  }
}

TEST(PracticeWorld, HasAPlaceForEveryManager) {
  World world({.clock = [] { return qint64(1'800'000'000); }});
  std::vector<Career> careers;
  for (const Career::Habit habit : Career::habits) careers.emplace_back(world, habit);
  for (int i = 0; i < 3; ++i) {
    const std::vector<Career::Season> all = Career::playSeason(world, careers);
    // The habit serves as index, as the careers were added in the order of the enum.
    for (const Career::Habit habit : Career::habits) {
      EXPECT_THAT(all[habit].faults, testing::IsEmpty()) << "who " << Career::nameOf(habit) << ", season " << i + 1;
    }
  }
}

TEST(PracticeWorld, AStadiumPaysForWhoBuildsWithCare) {
  for (int league = 0; league < int(Rules::leagues.size()); ++league) {
    EXPECT_LT(Stadiums::seasonsToPay(league).at("seats"), 1.2) << "league " << league;
  }
}
