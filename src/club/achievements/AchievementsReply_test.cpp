/*
 * Checks the order of the list and the filter for unknown types. The helpers build small records
 * and reduce the sorted result to its type names, so that a failure shows the whole order.
 */
#include "club/achievements/AchievementsReply.h"

#include <gtest/gtest.h>

namespace {

// The current value stays 0 against a goal of 100, which makes the record Running until a test
// changes it.
Achievement running(const char* type, int progress) {
  Achievement one;
  one.type = type;
  one.progress = progress;
  one.goalValue = 100;
  return one;
}

QStringList sorted(std::vector<Achievement> achievements) {
  sortAchievements(achievements);
  QStringList types;
  for (const Achievement& one : achievements) types << one.type;
  return types;
}

}  // namespace

TEST(Achievements, ClaimsComeFirstAndWhatIsFinishedLast) {
  Achievement claim = running("champion", 20), finished = running("powerhouse", 100);
  claim.isClaimable = true;
  // With no next level, a claim makes it Finished, so its 100 per cent doesn't lift it.
  finished.claimedTime = 1;
  EXPECT_EQ(sorted({finished, running("hard_work", 50), claim}), (QStringList{"champion", "hard_work", "powerhouse"}));
}

TEST(Achievements, NeighboursOfAGroupKeepTheirNumbers) {
  EXPECT_EQ(sorted({running("easy_peasy", 80), running("entrepreneur", 50), running("hard_work", 20)}),
            (QStringList{"entrepreneur", "hard_work", "easy_peasy"}));
}

TEST(Achievements, UnknownOnesAreLeftOut) {
  const auto reply = recordFrom<AchievementsReply>(
      Json::parse(R"({"achievements": [{"type": "loyalty"}, {"type": "mvp", "pop": 1}], "total": 2})"));
  // Asserted, because the next line would read past an empty list.
  ASSERT_EQ(reply.achievements.size(), 1u);
  EXPECT_TRUE(reply.achievements[0].isNews);
}
