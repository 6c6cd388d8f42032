#include "club/identity/ClubCountrySelect_ModalContent.h"

#include "account/OwnClub.h"
#include "club/countries/CountryButtons.h"
#include "club/identity/sendChange.h"

void ClubCountrySelect_ModalContent::Set(const ClubCountryModal& choice) {
  for (MainButton* button : {confirm, confirmZarvo, cancel}) button->setActive(false);
  close->ButtonClick = [] { Modal::Instance().Hide(); };
  CountryButtons::Show(*scroller, choice.countries, choice.current,
                       [onCountry = choice.onCountry](const QString& country) {
                         Modal::Instance().Hide();
                         onCountry(country);
                       });
}

void ClubCountrySelect_ModalContent::Set(const SetCountryModal& move) {
  move_ = move;
  for (MainButton* button : {cancel, close}) button->ButtonClick = [] { Modal::Instance().Hide(); };
  for (MainButton* button : {confirm, confirmZarvo}) button->ButtonClick = [this, button] { Submit(*button); };
  confirm->setActive(move.price == 0);
  confirmZarvo->setActive(move.price > 0);
  if (move.price > 0) confirmZarvo->SetLabelZarvo(move.price);
  SetCountry(move.current);
}

void ClubCountrySelect_ModalContent::SetCountry(const QString& country) {
  chosenCountry_ = country;
  for (MainButton* button : {confirm, confirmZarvo}) button->SetInteractable(country != move_.current);
  CountryButtons::Show(*scroller, move_.countries, country, [this](const QString& other) { SetCountry(other); });
}

void ClubCountrySelect_ModalContent::Submit(MainButton& button) {
  sendChange(button, *errorText, "club/set-country", {{"country", chosenCountry_.toLower()}},
             [onChanged = move_.onChanged](const Json& data) {
               Modal::Instance().Hide();
               takeOwnClub(data);
               if (onChanged) onChanged();
             });
}
