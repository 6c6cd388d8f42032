#include "match_screens/match/MatchClock.h"

#include <gtest/gtest.h>

TEST(MatchClock, CountsEachHalfOnItsOwn) {
  using enum MatchState;
  using Face = MatchClock::Face;
  EXPECT_EQ(MatchClock::FaceAt(FIRSTHALF, 12), (Face{12, "12'", ""}));
  EXPECT_EQ(MatchClock::FaceAt(SECONDHALF, 67), (Face{22, "67'", ""}));
  EXPECT_EQ(MatchClock::FaceAt(INJURYTIME, 92), (Face{47, "90", "+2"}));
  EXPECT_EQ(MatchClock::FaceAt(FIRSTEXTRATIME, 105), (Face{15, "105'", ""}));
  for (const MatchState still : {PREMATCH, PENALTIES, ENDGAME}) EXPECT_FALSE(MatchClock::FaceAt(still, 90));
}
