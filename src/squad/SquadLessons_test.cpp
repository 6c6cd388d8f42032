/*
 * Checks whom the club would sell from squads of different sizes and goalkeepers, and how the
 * badge behaves as the account ages. The first part gets its cases from a table; the second writes
 * the account's date and the current alerts, which the whole program shares, before each check.
 */
#include "squad/SquadLessons.h"

#include <gtest/gtest.h>

#include "account/DataManager.h"
#include "platform/motion/FrameLoop.h"
#include "ui/chrome/Alerts.h"

/// Squads of players whose ids are their ranks, from the best to the worst.
struct SquadToSellFrom {
  const char* name;
  int size;
  std::vector<int> goalkeepers;
  int sold;  // -1: nobody
};

// GoogleTest calls this to name a case in its messages instead of printing its bytes.
void PrintTo(const SquadToSellFrom& squad, std::ostream* stream) { *stream << squad.name; }

class PlayerToSellTest : public testing::TestWithParam<SquadToSellFrom> {};

TEST_P(PlayerToSellTest, IsOneWhomTheClubDoesNotNeed) {
  std::vector<Zarvo::Player> squad(std::size_t(GetParam().size));
  for (std::size_t i = 0; i < squad.size(); ++i) squad[i].id = qint64(i);
  for (const int goalkeeper : GetParam().goalkeepers) squad[std::size_t(goalkeeper)].isGoalkeeper = true;
  const Zarvo::Player* sold = SquadLessons::playerToSell(squad);
  EXPECT_EQ(sold ? sold->id : -1, GetParam().sold);
}

// Two goalkeepers must stay, so 16 is skipped for 17; with four, index 16 may go although he is
// one. Three are not yet too many, so the last case passes over 16 to 18.
INSTANTIATE_TEST_SUITE_P(Squads, PlayerToSellTest,
                         testing::Values(SquadToSellFrom{"small", 20, {16}, -1},
                                         SquadToSellFrom{"large", 21, {0, 5}, 16},
                                         SquadToSellFrom{"keeper needed", 21, {5, 16}, 17},
                                         SquadToSellFrom{"keepers to spare", 21, {0, 1, 2, 16}, 16},
                                         SquadToSellFrom{"only keepers left", 21, {16, 17, 18}, 19}));

TEST(SquadBadge, StaysForTheFirstHourAndCallsForLessonsForThreeDays) {
  struct Visit {
    int minutes;
    bool isLesson, staysUp;
  };
  for (const Visit visit : {Visit{30, false, true}, {90, true, false}, {73 * 60, false, false}}) {
    DataManager::Instance().CREATED_DATE = gameClock().unixTime() - 60 * visit.minutes;
    Alerts::currentAlerts = {Alerts::AlertType::Squad};
    EXPECT_EQ(SquadLessons::answerBadge(), visit.isLesson) << visit.minutes << " minutes after the start";
    EXPECT_EQ(Alerts::currentAlerts.contains(Alerts::AlertType::Squad), visit.staysUp)
        << visit.minutes << " minutes after the start";
  }
  Alerts::currentAlerts.clear();
}
