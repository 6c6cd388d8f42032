/*
 * Lets the user pick a country, in two ways that share one list. For a ClubCountryModal a tap
 * closes the dialog and reports the country. For a SetCountryModal a tap only marks it through
 * SetCountry, and Submit sends it to the server once a confirm button is clicked.
 */
#include "club/identity/ClubCountrySelect_ModalContent.h"

#include "club/countries/CountryButtons.h"
#include "club/identity/ClubSettings_Slide.h"
#include "club/identity/sendChange.h"

namespace {

// Builds, from the order that was sent, a test on the club's settings: it holds once the club's
// country is the one in the order.
const ProofFor moves{"club/set-country", isInClub, [](const Order& order) {
                       const auto isThere = [country = order.field("country")](const ClubSettings& now) {
                         return now.club.country == country;
                       };
                       return proofFrom<ClubSettings>(isThere);
                     }};

}  // namespace

void ClubCountrySelect_ModalContent::Set(const ClubCountryModal& choice) {
  // The tap itself decides here, so there is nothing to confirm.
  for (MainButton* button : {confirm, confirmZarvo, cancel}) button->setActive(false);
  CountryButtons::Show(*scroller, choice.countries, choice.current,
                       [this, onCountry = choice.onCountry](const QString& country) {
                         Close();
                         onCountry(country);
                       });
}

void ClubCountrySelect_ModalContent::Set(const SetCountryModal& move) {
  move_ = move;
  cancel->ButtonClick = [this] { Close(); };
  for (MainButton* button : {confirm, confirmZarvo}) button->ButtonClick = [this, button] { Submit(*button); };
  // The price picks the button: 0 shows the plain one, 5 the other one with 5 on its label.
  confirm->setActive(move.price == 0);
  confirmZarvo->setActive(move.price > 0);
  if (move.price > 0) confirmZarvo->SetLabelZarvo(move.price);
  // Comes last because it reads move_. Starting from the current country leaves both confirm
  // buttons locked until another one is tapped.
  SetCountry(move.current);
}

void ClubCountrySelect_ModalContent::SetCountry(const QString& country) {
  chosenCountry_ = country;
  for (MainButton* button : {confirm, confirmZarvo}) button->SetInteractable(country != move_.current);
  // Draws the list anew around the choice; each tap comes back into this method.
  CountryButtons::Show(*scroller, move_.countries, country, [this](const QString& other) { SetCountry(other); });
}

void ClubCountrySelect_ModalContent::Submit(MainButton& button) {
  const QString country = chosenCountry_.toLower();
  // Holds while the move is still to be made and costs no more than the user was shown. With 50
  // shown, a price of 40 now passes and 60 does not; a missing price counts as 0.
  const auto isAsGood = [country, price = move_.price](const ClubSettings& now) {
    return now.club.country != country && now.countryPrice.value_or(0) <= price;
  };
  sendChange(
      button, *errorText, {"club/set-country", {{"country", country}}},
      [onChanged = move_.onChanged](const Json&) { onChanged(); }, moves, proofFrom<ClubSettings>(isAsGood));
}
