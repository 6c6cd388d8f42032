/*
 * Splits countries into rows of buttons and passes a tap on to the caller's function. Show()
 * orders the codes and builds the rows; SetData() then fills the buttons of one row. The choice
 * isn't changed here: the caller shows the list again for that.
 */
#include "club/countries/CountryButtons.h"

#include "core/util/LocalizeHelper.h"
#include "platform/scene/childrenOf.h"

void CountryButtons::Show(Scroller& list, QStringList countries, const QString& chosen,
                          const std::function<void(const QString&)>& choose) {
  list.AddKind<CountryButtons>();
  // Empty codes move to the front, and only the rest is sorted by name.
  const auto firstCountry = std::ranges::stable_partition(countries, &QString::isEmpty).begin();
  std::ranges::sort(firstCountry, countries.end(), LocalizeHelper::IsBefore, LocalizeHelper::CountryName);
  Scroller::Rows rows;
  for (int i = 0; i < countries.size(); i += inRow) {
    auto row = std::make_shared<CountryButtonsData>();
    // Nine countries give rows of 4, 4 and 1, as mid() stops at the end.
    row->countries = countries.mid(i, inRow);
    row->chosen = chosen;
    row->choose = choose;
    rows.push_back(std::move(row));
  }
  list.SetRows(std::move(rows), true);
}

void CountryButtons::SetData(const CountryButtonsData& row) {
  qsizetype next = 0;
  for (CountrySelecterButton* button : childrenOf<CountrySelecterButton>(*buttons)) {
    button->setActive(next < row.countries.size());
    if (!button->isActive()) continue;
    const QString country = row.countries[next++];
    button->Set(country);
    button->SetSelected(country == row.chosen);
    // Copies, because the tap comes after the row reference is gone.
    button->mainButton->ButtonClick = [country, choose = row.choose] { choose(country); };
  }
}
