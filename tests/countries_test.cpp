/*
 * Checks the two controls for choosing a country, and the table of countries behind them. The
 * selector steps through a list that it is given and reports each choice to a callback; the button
 * shows one code by its name. The last test runs through all codes of two letters to find gaps
 * between names, flags and continents.
 */
#include "core/config/ConfigManager.h"
#include "core/util/CountryHelper.h"
#include "platform/scene/Templates.h"
#include "testing/Play.h"
#include "ui/widgets/controls/CountrySelector.h"

TEST_F(Play, ACountryIsChosenStepByStep) {
  auto* selector = copyTemplate<CountrySelector>("Widgets/CountrySelector", stage().canvas());
  QStringList chosen;
  // Setting the start isn't a choice, so nothing is reported. "qa" is the last of the list: the
  // step to the right goes round to "dk", and the one to the left back to "qa".
  selector->SetCountry({"dk", "en", "qa"}, "qa", [&](const QString& country) { chosen.append(country); });
  EXPECT_EQ(selector->countryPopup->labelText->text(), "Qatar");
  EXPECT_TRUE(chosen.isEmpty());
  selector->MoveRight();
  selector->MoveLeft();
  selector->SetFromModal("dk");
  selector->MoveRight();
  EXPECT_EQ(chosen, QStringList({"dk", "qa", "dk", "en"}));
  EXPECT_EQ(selector->countryPopup->flag->sprite(), "flags/en");

  // With an empty list and no callback a step must neither move nor call anything.
  selector->SetCountry({}, "", {});
  selector->MoveRight();
  EXPECT_EQ(selector->ChosenCountry(), "");
  selector->destroy();
  frame();
}

TEST_F(Play, AListOfCountriesBeginsWithTheWorld) {
  auto* button = copyTemplate<CountrySelecterButton>("Widgets/CountrySelecterButton", stage().canvas());
  // "" and "world" read the same, but CountryCode() gives back the code as it was set.
  for (const auto& [code, name] : {std::pair("", "Worldwide"), {"dk", "Denmark"}, {"world", "Worldwide"}}) {
    button->Set(code);
    EXPECT_EQ(button->mainButton->labelText->text(), name);
    EXPECT_EQ(button->CountryCode(), code);
  }
  button->destroy();
  frame();
}

TEST_F(Play, EveryCountryHasANameAFlagAndAContinent) {
  const FlagConfig& flags = ConfigManager::Instance().flagConfig;
  int countries = 0;
  for (char first = 'a'; first <= 'z'; ++first) {
    for (char second = 'a'; second <= 'z'; ++second) {
      const QString code = QString(first) + second;
      const CountryHelper::Country country = CountryHelper::GetCountry(code);
      // An unknown continent marks a code that is no country. A country lost from the table would
      // be skipped here unnoticed, which is why the total is checked at the end and has to change
      // with the table.
      if (country.continent == "Unknown") continue;
      ++countries;
      EXPECT_NE(country.name, "Unknown") << first << second;
      EXPECT_FALSE(flags.GetFlagSprite(code).isEmpty()) << first << second;
    }
  }
  EXPECT_EQ(countries, 251);
}
