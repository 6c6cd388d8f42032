#include "competitions/tour/journey/TravelScreen.h"

#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"

namespace {

constexpr double cruises = 0.5, landed = 0.86;  // shares of the way

void show(SceneItem& place, Picture& flag, Label& name, const QString& country) {
  place.setActive(!country.isEmpty());
  if (country.isEmpty()) return;
  flag.setSprite("flags/" + country.toLower());
  name.setText(LocalizeHelper::CountryName(country));
}

}  // namespace

void TravelScreen::Depart(const QString& country) {
  setActive(true);
  show(*placeBehind, *flagBehind, *nameBehind, country);
  placeAhead->setActive(false);
  travellingLabel->setText("<uppercase>" + text("Tournaments/Travelling"));
  destination->setText(text("Tournaments/worldtour_nextdestination"));
  travelCountdown->setActive(false);
  arrivedAtDestinationBtn->setActive(false);
  arrivedAtDestinationBtn->ButtonClick = [this] { OnStartTour(); };
  Fly(cruises, flightTime);
}

void TravelScreen::FlyTo(const QString& country, qint64 seconds) {
  show(*placeAhead, *flagAhead, *nameAhead, country);
  destination->setText(LocalizeHelper::CountryName(country));
  travelCountdown->SetTextAround(text("Tournaments/worldtour_text4"));
  travelCountdown->setActive(true);
  travelCountdown->ResetSeconds(double(seconds)).Play();
  travelCountdown->OnCountdownEnd.add(*this, [this](double) { Arrive(); });
}

void TravelScreen::Arrive() {
  Fly(landed, 1.2);
  travelCountdown->setActive(false);
  travellingLabel->setText("<uppercase>" + text("Tournaments/Arrived"));
  OfferWay("Misc/Start");
}

void TravelScreen::OfferWay(const QString& term) {
  arrivedAtDestinationBtn->labelText->setTerm(term);
  arrivedAtDestinationBtn->setActive(true);
  arrivedAtDestinationBtn->setLocalScale(0);
  tween::scaleTo(*arrivedAtDestinationBtn, 1, 0.3).ease(ease::inOutExpo);
}

void TravelScreen::Fly(double to, double seconds) {
  tweens().cancel(*this);  // the landing may begin before the take-off is over
  tween::value(*this, flown_, to, seconds, [this](double share) {
    flown_ = share;
    Q_EMIT flownChanged();
  }).ease(ease::inOutCirc);
}
