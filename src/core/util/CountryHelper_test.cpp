/*
 * Looks countries up by code and checks name and continent together; an empty code and a made-up
 * one both give a country called Unknown on the continent Unknown.
 */
#include "core/util/CountryHelper.h"

#include "testing/Play.h"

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
