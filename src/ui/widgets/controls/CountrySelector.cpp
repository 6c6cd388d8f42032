#include "ui/widgets/controls/CountrySelector.h"

#include "core/config/ConfigManager.h"
#include "core/util/CountryHelper.h"
#include "platform/Translations.h"
#include "ui/modals/ModalContent.h"

void CountrySelector::SetCountry(const QStringList& countries, const QString& start,
                                 std::function<void(const QString&)> callback) {
  countries_ = countries;
  callback_ = std::move(callback);
  index_ = qMax(0, int(countries.indexOf(start)));
  Show(countries.contains(start) ? start : QString());
  goLeft->ButtonClick = [this] { MoveLeft(); };
  goRight->ButtonClick = [this] { MoveRight(); };
  countryPopup->ButtonClick = [this] {
    openModal(ClubCountryModal{
        countries_, chosenCountry_, {*this, [this](const QString& country) { SetFromModal(country); }}});
  };
}

void CountrySelector::SetFromModal(const QString& country) {
  if (const int index = int(countries_.indexOf(country)); index >= 0) index_ = index;
  Show(country);
  if (callback_) callback_(country);
}

void CountrySelector::Move(int steps) {
  const int count = int(countries_.size());
  if (count > 0) SetFromModal(countries_[(index_ + steps + count) % count]);
}

void CountrySelector::Show(const QString& country) {
  chosenCountry_ = country;
  countryPopup->flag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(country));
  countryPopup->SetLabel(CountryHelper::GetCountry(country).name);
}

void CountrySelecterButton::Set(const QString& country) {
  countryCode_ = country;
  const bool isWorld = country.isEmpty() || country == "world";
  mainButton->flag->setSprite(isWorld ? "icons/worldTour"
                                      : ConfigManager::Instance().flagConfig.GetFlagSprite(country));
  mainButton->SetLabel(isWorld ? text("Clubs/Global") : CountryHelper::GetCountry(country).name);
}
