/*
 * Builds the list of flags for a Scroller and fills its rows. flagRows goes through the continents
 * in their fixed order, puts a head before the countries of each and cuts these into pieces of at
 * most inRow codes. FlagsRow::SetData later lays one such piece over its buttons and hands a tap
 * to the row's choose.
 */
#include "club/identity/FlagRows.h"

#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "core/util/CountryHelper.h"
#include "core/util/LocalizeHelper.h"
#include "platform/scene/childrenOf.h"

namespace {

struct Continent {
  const char *name, *term;
};
// The order here is the order on the screen. The name is the key for CountryHelper and must match
// it; the term is what the head shows.
constexpr std::array continents{Continent{"Europe", "Misc/Continents/Europe"},
                                Continent{"North America", "Misc/Continents/North America"},
                                Continent{"South America", "Misc/Continents/South America"},
                                Continent{"Asia", "Misc/Continents/Asia"},
                                Continent{"Oceania", "Misc/Continents/Oceania"},
                                Continent{"Africa", "Misc/Continents/Africa"}};

std::vector<CountryHelper::Country> countriesOf(const char* continent) {
  std::vector<CountryHelper::Country> found;
  for (const QString& code : CountryHelper::countriesOf(continent)) {
    // A country without a sprite is left out, so no button stands there without its flag.
    if (!ConfigManager::Instance().flagConfig.GetFlagSprite(code).isEmpty()) {
      found.push_back(CountryHelper::GetCountry(code));
    }
  }
  std::ranges::sort(found, LocalizeHelper::IsBefore, &CountryHelper::Country::name);
  return found;
}

}  // namespace

Scroller::Rows flagRows(const FlagsData::Choose& choose) {
  Scroller::Rows rows;
  for (const auto& [name, term] : continents) {
    rows.push_back(std::make_shared<ContinentData>(term));
    std::shared_ptr<FlagsData> row;
    for (const CountryHelper::Country& country : countriesOf(name)) {
      // The row starts empty for each continent, so two continents never share one. 14 countries
      // give rows of 6, 6 and 2, and none is made without a country to put in it.
      if (!row || row->countries.size() == FlagsRow::inRow) {
        row = std::make_shared<FlagsData>();
        row->choose = choose;
        rows.push_back(row);
      }
      row->countries << country.countryCode;
    }
  }
  return rows;
}

void FlagsRow::SetData(const FlagsData& row) {
  qsizetype next = 0;
  for (FlagButton* button : childrenOf<FlagButton>(*flags)) {
    // With 2 countries the first two buttons are active and the others are not. Countries beyond
    // the last button would not appear, so the item needs inRow buttons.
    button->setActive(next < row.countries.size());
    if (!button->isActive()) continue;
    const QString country = row.countries[next++];
    button->flag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(country));
    button->labelText->setPlainText(LocalizeHelper::CountryName(country));
    button->SetSelected(country == DataManager::Instance().NATIONALITY);
    button->ButtonClick = [button, country, choose = row.choose] { choose(country, *button); };
  }
}
