/*
 * Checks the number, cash, colour, staff and enumeration helpers, largely by tables of an input
 * and the text or value expected for it. Two pieces of shared state reach into the results: the
 * current language decides how digits are grouped, and the list of hired staff decides who is
 * found. Tests that depend on either set it first or count on English grouping.
 */
#include "core/util/UtilityFunctions.h"

#include <set>

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "testing/Play.h"

using UtilityFunctions::CashToString;
using UtilityFunctions::HexToColor;

TEST(UtilityFunctions, WritesCash) {
  const struct {
    double cash;
    const char* abbreviated;
    const char* full;
  } cases[]{
      {0, "0", "0"},
      {999, "999", "999"},
      {1'000, "1K", "1,000"},
      {1'999, "1K", "1,999"},
      {-1'500, "-2K", "-1,500"},
      {999'999, "999K", "999,999"},
      {1'000'000, "1.0M", "1,000,000"},
      {1'990'000, "1.9M", "1,990,000"},
      {4'100'000, "4.1M", "4,100,000"},
      {2'500'000'000, "2.500B", "2,500,000,000"},
      {123'456'789'123, "123.457B", "123,456,789,123"},
  };
  for (const auto& [cash, abbreviated, full] : cases) {
    EXPECT_EQ(CashToString(cash, true), abbreviated);
    EXPECT_EQ(CashToString(cash, false), full);
  }
  // In binary, 1.15 * 100 comes out just below 115, so flooring that product would show 1.14M.
  EXPECT_EQ(CashToString(1'150'000, true, 2), "1.15M");
  EXPECT_EQ(CashToString(12, true, 1), "12.0");
}

TEST(UtilityFunctions, WritesNumbersAsTheLanguageDoes) {
  const struct {
    const char* language;
    const char* text;
  } cases[]{{"de-DE", "-1.234.567"}, {"gr-GR", "-1.234.567"}, {"es-ES", "-1.234.567"}, {"pt-PT", "-1 234 567"},
            {"pl-PL", "-1 234 567"}, {"no-NO", "-1 234 567"}, {"ar-QA", "-1,234,567"}, {"en-GB", "-1,234,567"}};
  for (const auto& [language, text] : cases) {
    translations().setLanguage(language);
    // Only the no-break space U+00A0 becomes a blank here; a language grouping with another kind
    // of space would fail.
    EXPECT_EQ(CashToString(-1'234'567, false).replace(QChar::Nbsp, ' '), text) << language;
  }
  // These lines rely on en-GB being the last language of the table.
  EXPECT_EQ(UtilityFunctions::FormatNumber(1234.5, 1), "1,234.5");
  EXPECT_EQ(UtilityFunctions::FormatExactly(2'500'000), "2,500,000");
  EXPECT_EQ(UtilityFunctions::FormatExactly(7.5), "7.5");
}

TEST(UtilityFunctions, ReadsColours) {
  const struct {
    const char* text;
    QColor color;
  } cases[]{
      {"", Qt::white},
      {"#abc", QColor(0xaa, 0xbb, 0xcc)},
      {"AABBCC", QColor(0xaa, 0xbb, 0xcc)},
      {"#0102031f", QColor(1, 2, 3)},
      {"#12", Qt::red},
      {"no colour", Qt::red},
  };
  // The last two digits of "#0102031f" are not read as alpha: the colour must equal an opaque one.
  for (const auto& [text, color] : cases) EXPECT_EQ(HexToColor(text), color) << text;
  EXPECT_EQ(HexToColor("#010203", 99).alpha(), 99);
  EXPECT_EQ(UtilityFunctions::ColorToHex(QColor(1, 2, 255)), "0102FF");

  std::set<QString> drawn;
  for (int i = 0; i < 100; ++i) drawn.insert(ColorUtil::GetRandomSaturatedColor());
  EXPECT_GT(drawn.size(), 20);
  for (const QString& color : drawn) EXPECT_TRUE(QColor(color).isValid() && color.size() == 7) << qPrintable(color);
}

TEST(UtilityFunctions, ThePresidentStandsInForMissingStaff) {
  StaffMembers::hired().clear();
  EXPECT_EQ(UtilityFunctions::CheckAvailablePersonnel(StaffMembers::PHYSIO), StaffMembers::PRESIDENT);
  EXPECT_EQ(UtilityFunctions::CheckAvailablePersonnelTitel(99), "Club president");
  StaffMembers::hired() = {StaffMembers::PHYSIO};
  EXPECT_EQ(UtilityFunctions::CheckAvailablePersonnel(StaffMembers::PHYSIO), StaffMembers::PHYSIO);
  // The list outlives the test, so it is emptied again for those that follow.
  StaffMembers::hired().clear();
}

TEST(UtilityFunctions, FindsMembersOfEnumerations) {
  using UtilityFunctions::EnumUtils::Parse;
  using UtilityFunctions::EnumUtils::ParseNotNull;
  EXPECT_EQ(Parse<Qt::Key>(" key_escape "), Qt::Key_Escape);
  EXPECT_FALSE(Parse<Qt::Key>("xyz"));
  EXPECT_FALSE(Parse<Qt::Key>(""));
  EXPECT_EQ(ParseNotNull<Qt::Key>("Key_A"), Qt::Key_A);
  EXPECT_EQ(ParseNotNull<Qt::Key>("65"), Qt::Key_A);
  // Parse trims and ignores case, whereas ParseNotNull wants the exact name or a number and
  // otherwise gives its fallback, by default the value 0.
  EXPECT_EQ(ParseNotNull<Qt::Key>("key_a"), Qt::Key(0));
  EXPECT_EQ(ParseNotNull("?", Qt::Key_B), Qt::Key_B);
}

TEST(UtilityFunctions, ANameBeginsWithACapital) {
  EXPECT_EQ(UtilityFunctions::FirstCharToUpper("åby"), "Åby");
  // This letter takes two QChars, so raising the first QChar alone would change nothing.
  EXPECT_EQ(UtilityFunctions::FirstCharToUpper("𐐨x"), "𐐀x");
  EXPECT_EQ(UtilityFunctions::FirstCharToUpper(""), "Unknown");
}
