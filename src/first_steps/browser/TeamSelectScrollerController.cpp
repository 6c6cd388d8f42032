/*
 * Runs two lists, the countries and the clubs of one of them. FillScrollerCountries has to come
 * first, because the popular clubs and each switch of country are looked up in the map that it
 * stores. A tap on a country marks its row and replaces the clubs; a tap on a club is passed to
 * SelectClub, which the owner sets.
 */
#include "first_steps/browser/TeamSelectScrollerController.h"

#include <algorithm>

#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"
#include "platform/motion/ItemTween.h"

using LocalizeHelper::IsBefore;

void TeamSelectScrollerController::FillScrollerCountries(std::map<QString, Franchises> franchisesByCountry,
                                                         const std::vector<QString>& first) {
  clubsByCountry_ = std::move(franchisesByCountry);
  std::vector<CountryRow> rows;
  for (const auto& [country, clubs] : clubsByCountry_) {
    CountryRow row;
    row.countryId = country;
    row.countryName = LocalizeHelper::CountryName(country);
    rows.push_back(row);
  }
  // A country that isn't in the list gets its length as rank, so all of those tie and go by name.
  // With "es" and "it" in front, "it" has 1 while "de" and "fr" both have 2.
  const auto rank = [&](const CountryRow& row) { return std::ranges::find(first, row.countryId) - first.begin(); };
  std::ranges::stable_sort(rows, [&](const CountryRow& one, const CountryRow& other) {
    return rank(one) != rank(other) ? rank(one) < rank(other) : IsBefore(one.countryName, other.countryName);
  });
  countries->AddKind<CountryCellView>([this](const CountryRow& row) { SwitchCountry(row.countryId); });
  countries->SetRows(rows);
}

void TeamSelectScrollerController::FillPopularClubs(const std::vector<qint64>& ids) {
  Franchises popular;
  for (const qint64 id : ids) {
    for (const auto& [country, franchises] : clubsByCountry_) {
      const auto club = std::ranges::find(franchises, id, &Zarvo::Franchise::id);
      // An id that no country has is passed over without leaving a gap.
      if (club != franchises.end()) popular.push_back(*club);
    }
  }
  FillScrollerClub(popular);
}

void TeamSelectScrollerController::SwitchCountry(const QString& countryId) {
  for (const auto& data : countries->GetRows()) {
    auto& row = static_cast<CountryRow&>(*data);
    // Going through all rows also takes the mark from the country chosen before. The rows are
    // changed in place, so the visible cells have to be refreshed afterwards.
    row.isChosen = row.countryId == countryId;
  }
  countries->RefreshActiveCellViews();
  clubsTitle->setTerm({});
  clubsTitle->setPlainText(LocalizeHelper::CountryName(countryId));
  chosenFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(countryId));

  // A copy is sorted, and the stored clubs keep their order. A country that isn't in the map gives
  // an empty list.
  Franchises franchises = clubsByCountry_[countryId];
  std::ranges::stable_sort(franchises, IsBefore, &Zarvo::Franchise::name);
  FillScrollerClub(franchises);
  clubs->setOpacity(0);
  tween::fadeTo(*clubs, 1, 0.2).ease(ease::inCirc);
  theGlow->setActive(true);
  theGlow->setOpacity(0);
  tween::fadeTo(*theGlow, 1, 0.3).delay(0.05).ease(ease::inCirc);
}

void TeamSelectScrollerController::StartTweens() {
  constexpr double aside = 600;
  for (SceneItem* panel : {countryPanel, clubPanel}) {
    panel->setOpacity(0);
    panel->setLocalPosition({aside, 0});
  }
  const auto slideIn = [](SceneItem& panel, double delay) -> Tween& {
    tween::fadeTo(panel, 1, 0.35).delay(delay).ease(ease::inQuart);
    return tween::moveXTo(panel, 0, 0.4).delay(delay).ease(ease::inQuart);
  };
  // The clubs wait for the end of the move, at 1.4 seconds, and not of the fade, which is over at
  // 1.35.
  slideIn(*countryPanel, 1).onEnd([this, slideIn] { slideIn(*clubPanel, 0); });
}

void TeamSelectScrollerController::FillScrollerClub(const Franchises& franchises) {
  clubs->AddKind<ClubCellView>();
  // SelectClub is read at the tap, not when the tiles are made, so it can be set after the lists
  // are filled.
  showTiles<ClubCellView>(*clubs, franchises, [this](const Zarvo::Franchise& chosen) { SelectClub(chosen); });
}
