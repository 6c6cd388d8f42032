/*
 * Offers the countries, reports the tapped one and closes shortly after.
 */
#include "club/countries/SortByCountry_ModalContent.h"

#include "club/countries/CountryButtons.h"
#include "platform/motion/ItemTween.h"

void SortByCountry_ModalContent::Set(const SortByCountryModal& choice) {
  constexpr double shownFor = 0.2;  // seconds, that one sees what one has chosen
  CountryButtons::Show(*scroller, choice.countries, choice.selected, [this, choice](const QString& country) {
    // Moves the mark to the new choice; the empty function keeps further taps from choosing again
    // before the window closes.
    CountryButtons::Show(*scroller, choice.countries, country, [](const QString&) {});
    choice.onSelection(country);
    tween::after(*this, shownFor, [this] { Close(); });
  });
}
