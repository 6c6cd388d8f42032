#include "core/util/Names.h"

#include "testing/Play.h"

TEST(Names, BeginWithACapital) {
  EXPECT_EQ(UtilityFunctions::FirstCharToUpper("åby"), "Åby");
  EXPECT_EQ(UtilityFunctions::FirstCharToUpper("𐐨x"), "𐐀x");
  EXPECT_EQ(UtilityFunctions::FirstCharToUpper(""), "Unknown");
}

TEST(Names, AreShortened) {
  const struct {
    const char* name;
    int budget;
    const char* text;
  } cases[]{
      {"Mia Holm", 10, "Mia Holm"},          {"Maria Sanchez", 10, "M.  Sanche"},
      {"Juan de la Cruz", 10, "J.  de la "}, {"Bartholomew", 4, "Bart"},
      {"Bartholomew Ng", 3, "B. "},          {"Bart⚽😀😀", 6, "Bart⚽"},
      {"😀Juan de la Cruz", 10, "😀.  de la"},
  };
  for (const auto& [name, budget, text] : cases) {
    EXPECT_EQ(ZarvoHelper::GetShortenedManagerName(name, budget), text);
  }
  EXPECT_EQ(ZarvoHelper::GetShortenedManagerName("Mia", 2), "");
  EXPECT_EQ(takeLog().size(), 1);
}
