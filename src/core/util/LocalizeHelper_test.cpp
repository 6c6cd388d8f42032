#include "core/util/LocalizeHelper.h"

#include "platform/Translations.h"
#include "testing/Play.h"

TEST(LocalizeHelper, SortsNamesAsTheLanguageDoes) {
  const struct {
    const char *language, *first, *second;
  } cases[]{{"gr-GR", "Μαλαισία", "Μάλι"}, {"de-DE", "Ägypten", "Albanien"}, {"en-GB", "Åland Islands", "Albania"}};
  for (const auto& [language, first, second] : cases) {
    translations().setLanguage(language);
    EXPECT_TRUE(LocalizeHelper::IsBefore(first, second)) << language;
  }
}

TEST(LocalizeHelper, NamesCodes) {
  EXPECT_EQ(LocalizeHelper::Get("Misc/Buttons/no such"), "Misc/Buttons/no such");
  EXPECT_EQ(LocalizeHelper::Get("Misc/Buttons/no such", "OK"), "OK");
  EXPECT_EQ(LocalizeHelper::AttackingStyle(7), text("Matches/Balanced"));
  EXPECT_EQ(LocalizeHelper::AttackingStyle(6), text("Matches/AttackStyle/Shortpassing"));
  EXPECT_EQ(LocalizeHelper::Mentality(0), text("Matches/Mentality/Normal"));
  EXPECT_EQ(LocalizeHelper::FocusSide(2), text("Matches/FocusSide/Left"));
  EXPECT_EQ(LocalizeHelper::AchievementsTitle("mvp"), "MVP");
  EXPECT_EQ(LocalizeHelper::AchievementsTitle("?"), "-");
  EXPECT_EQ(LocalizeHelper::FanSectionQuestDescription("?"), "missing");

  const struct {
    const char *abbreviation, *text;
  } leagues[]{{"SL2", "Super League 2"}, {"pd1", "Premier Division 1"}, {"xx3", " 3"}, {"ll", ""}, {"x", ""}};
  for (const auto& [abbreviation, text] : leagues) {
    EXPECT_EQ(LocalizeHelper::GetFormattedLeagueNameFromAbbreviation(abbreviation), text) << abbreviation;
  }
}
