#include "match/MatchDescription.h"

#include "testing/Play.h"

TEST(MatchDescription, NamesRounds) {
  const struct {
    const char *round, *text;
  } cups[]{{"final", "Final"}, {"q1/8", "Round of 16"}, {"1/2", "Semi-finals"}, {"3", "Round 3"}, {"5", ""}, {"", ""}};
  for (const auto& [round, text] : cups) EXPECT_EQ(ZarvoHelper::SetCupRoundHeader(round), text) << round;

  const struct {
    const char* stage;
    int round;
    const char* text;
  } stages[]{{"final", 1, "Final"},
             {"group", 0, "Group stage"},
             {"knockout", 3, "Quarter-final"},
             {"knockout", 9, "Knockout phase"},
             {"other", 2, ""}};
  for (const auto& [stage, round, text] : stages) {
    EXPECT_EQ(ZarvoHelper::SetChampionsLeagueHeader(stage, round), text) << stage << round;
  }
}
