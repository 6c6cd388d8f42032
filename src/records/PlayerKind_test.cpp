/*
 * Checks rarities beyond both ends of the range and the translation key of each player type.
 */
#include "records/PlayerKind.h"

#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "testing/Play.h"

TEST(PlayerKind, NamesRarities) {
  EXPECT_EQ(ZarvoHelper::GetPlayerRarityName(-1), "Common");
  EXPECT_EQ(ZarvoHelper::GetPlayerRarityName(9), "Mythical");
  // This function counts from 1, yet 0 also gives the lowest name.
  EXPECT_EQ(LocalizeHelper::GetRarityName(0), "Common");
  EXPECT_EQ(LocalizeHelper::GetRarityName(7), "Mythical");
}

TEST(PlayerKind, HasATermForEachType) {
  EXPECT_EQ(ZarvoHelper::GetPlayerTypeI2LKey(0), "Players/PlayerTypes/TechnicalGoalkeeper");
  EXPECT_EQ(ZarvoHelper::GetPlayerTypeI2LKey(17), "Players/PlayerTypes/CommittedForward");
  for (int type = 0; type < 18; ++type) {
    // The number is printed so that a failure tells which type lacks its term.
    EXPECT_TRUE(translations().has(ZarvoHelper::GetPlayerTypeI2LKey(type))) << type;
  }
}
