/*
 * Checks the lookups that turn server values into texts or term keys, the shortening of names and
 * the price reduction, along with LocalizeHelper and CountryHelper. The tables deliberately
 * include values at and just past the ends of a range, since the functions differ in how they
 * treat unknown input. Expected display texts are English, so these tests need an English language
 * to be set, while expected keys do not depend on it.
 */
#include "core/util/ZarvoHelper.h"

#include "core/util/CountryHelper.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "testing/Play.h"

TEST(ZarvoHelper, NamesRanksAndRarities) {
  const struct {
    int level;
    ManagerRankType rank;
  } cases[]{
      {0, ManagerRankType::Novice},     {1, ManagerRankType::Novice},     {9, ManagerRankType::WellKnown},
      {10, ManagerRankType::Respected}, {11, ManagerRankType::Reputable}, {20, ManagerRankType::Alien},
      {21, ManagerRankType::Novice},
  };
  for (const auto& [level, rank] : cases) {
    EXPECT_EQ(ZarvoHelper::GetManagerRankTypeFromReputationLevel(level), rank) << level;
  }
  EXPECT_EQ(ZarvoHelper::GetManagerRankTextFromManagerWorldRank(16), "World-famous");
  // Rarities outside 0 to 6 count as the nearest. LocalizeHelper below gives the same two names
  // for 0 and 7 directly, as it counts from 1.
  EXPECT_EQ(ZarvoHelper::GetPlayerRarityName(-1), "Common");
  EXPECT_EQ(ZarvoHelper::GetPlayerRarityName(9), "Mythical");
  EXPECT_EQ(LocalizeHelper::GetRarityName(0), "Common");
  EXPECT_EQ(LocalizeHelper::GetRarityName(7), "Mythical");
}

TEST(ZarvoHelper, ShortensNames) {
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
  // The refused budget of 2 writes one message; the budgets of the table, 3 and more, write none.
  EXPECT_EQ(takeLog().size(), 1);
}

TEST(ZarvoHelper, NamesRounds) {
  const struct {
    // The numbered rounds end at 4, so "5" has no name.
    const char *round, *text;
  } cups[]{{"final", "Final"}, {"q1/8", "Round of 16"}, {"1/2", "Semi-finals"}, {"3", "Round 3"}, {"5", ""}, {"", ""}};
  for (const auto& [round, text] : cups) EXPECT_EQ(ZarvoHelper::SetCupRoundHeader(round), text) << round;

  const struct {
    const char* stage;
    int round;
    // The stage decides first: for "final" and "group" the round number has no influence.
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

TEST(ZarvoHelper, FindsTheTermsOfQuestsAndPlayerTypes) {
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("score_top_x", "country"), "Game/Quests/goals_topx_country");
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("score_top_x", ""), "Game/Quests/goals_topx_fan");
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("stadium_facilities", ""), "Game/Quests/stadium2");
  // Quest names must match in case, so this one counts as unknown.
  EXPECT_EQ(ZarvoHelper::TypeToI2LConverter("Score_Top_X", "country"), "");
  EXPECT_EQ(ZarvoHelper::GetPlayerTypeI2LKey(0), "Players/PlayerTypes/TechnicalGoalkeeper");
  EXPECT_EQ(ZarvoHelper::GetPlayerTypeI2LKey(17), "Players/PlayerTypes/CommittedForward");
  // The keys are put together from two tables, so this loop makes sure that the translations hold
  // a term for each of the 18 combinations.
  for (int type = 0; type < 18; ++type) {
    EXPECT_TRUE(translations().has(ZarvoHelper::GetPlayerTypeI2LKey(type))) << type;
  }
}

TEST(ZarvoHelper, PricesStopAboveTheLowest) {
  // The template needs just these three fields of a listing.
  struct {
    qint64 price = 1000, min_price = 900, drop_per_second = 10;
  } listing;
  // 1.99 seconds at 10 per second make 19.9, and the fraction is dropped. After 9.9 seconds the
  // price is 901, still above 900; after 10 it would equal the lowest price, and the result falls
  // to 0.
  EXPECT_EQ(ZarvoHelper::AmountPlayePriceHasBeenReduced(1.99, listing), 19);
  EXPECT_EQ(ZarvoHelper::AmountPlayePriceHasBeenReduced(9.9, listing), 99);
  EXPECT_EQ(ZarvoHelper::AmountPlayePriceHasBeenReduced(10, listing), 0);
}

TEST(LocalizeHelper, NamesCodes) {
  EXPECT_EQ(LocalizeHelper::Get("Misc/Buttons/no such"), "Misc/Buttons/no such");
  // A missing term shows its own key unless the caller gives a fallback.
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

TEST(CountryHelper, KnowsCountriesAndTheirContinents) {
  const struct {
    const char *code, *name, *continent;
  } cases[]{{"en", "England", "Europe"},  {"ch", "Switzerland", "Europe"}, {"tm", "Turkmenistan", "Asia"},
            {"zw", "Zimbabwe", "Africa"}, {"", "Unknown", "Unknown"},      {"??", "Unknown", "Unknown"}};
  for (const auto& [code, name, continent] : cases) {
    EXPECT_EQ(CountryHelper::GetCountry(code).name, name) << code;
    EXPECT_EQ(CountryHelper::GetCountry(code).continent, continent) << code;
  }
}
