/*
 * Tries both parsers on Qt's keys: Parse forgives blanks and case, ParseNotNull takes exact names
 * or numbers.
 */
#include "core/util/EnumUtils.h"

#include "testing/Play.h"

TEST(EnumUtils, FindsMembersByTheirNames) {
  using UtilityFunctions::EnumUtils::Parse;
  using UtilityFunctions::EnumUtils::ParseNotNull;
  EXPECT_EQ(Parse<Qt::Key>(" key_escape "), Qt::Key_Escape);
  EXPECT_FALSE(Parse<Qt::Key>("xyz"));
  EXPECT_FALSE(Parse<Qt::Key>(""));
  EXPECT_EQ(ParseNotNull<Qt::Key>("Key_A"), Qt::Key_A);
  EXPECT_EQ(ParseNotNull<Qt::Key>("65"), Qt::Key_A);
  // The wrong case matches no member, so the default fallback returns.
  EXPECT_EQ(ParseNotNull<Qt::Key>("key_a"), Qt::Key(0));
  EXPECT_EQ(ParseNotNull("?", Qt::Key_B), Qt::Key_B);
}
