/*
 * Pins down where a name is cut: behind a whole word, or between whole letters.
 */
#include "first_steps/found_club/ClubNames.h"

#include <gtest/gtest.h>

TEST(ClubNames, AShortNameHasWholeWordsAndLetters) {
  EXPECT_EQ(ClubNames::medium("Harbour"), "Harbour");
  EXPECT_EQ(ClubNames::medium("Larkhaven Town Rovers"), "Larkhaven Town");
  EXPECT_EQ(ClubNames::medium("Kelwell Borough"), "Kelwell");
  // The ball is one UTF-16 unit and just fits as the fourteenth. The fox takes two, so it would be
  // split and is left out.
  EXPECT_EQ(ClubNames::medium("Thirteen-let.⚽⚽"), "Thirteen-let.⚽");
  EXPECT_EQ(ClubNames::medium("Thirteen-let.🦊🦊"), "Thirteen-let.");
}
