/*
 * Lists countries and marks the chosen one. A tap leads back to SetCountry(), which rebuilds all
 * rows, so the mark moves without the cells knowing of each other.
 */
#include "club/countries/ClubCountrySelector.h"

#include "core/util/InlineFlags.h"
#include "core/util/LocalizeHelper.h"

void ClubCountryButtonRow::SetData(const SelectedCountry& row) {
  country->setText(InlineFlags::getFlag(row.countryCode) + " " + LocalizeHelper::CountryName(row.countryCode));
  isChosen_ = row.isChosen;
  Q_EMIT changed();
}

void ClubCountrySelector::RenderCountries(const QStringList& countryCodes) {
  countries_ = countryCodes;
  list->AddKind<ClubCountryButtonRow>([this](const SelectedCountry& row) { SetCountry(row.countryCode); });
  // Draws the new list and keeps an earlier choice.
  SetCountry(chosenCountry_);
}

void ClubCountrySelector::SetCountry(const QString& countryCode) {
  chosenCountry_ = countryCode;
  std::vector<SelectedCountry> rows;
  for (const QString& code : countries_) rows.emplace_back(code, code == countryCode);
  list->SetRows(rows, true);
}
