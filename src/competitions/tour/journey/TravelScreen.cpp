#include "competitions/tour/journey/TravelScreen.h"

#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"

namespace {

constexpr double cruises = 0.5, landed = 0.86;  // shares of the way

void show(SceneItem& place, Picture& flag, Label& name, const TravelStop& stop) {
  place.setActive(!stop.sprite.isEmpty());
  flag.setSprite(stop.sprite);
  name.setText(stop.name);
}

}  // namespace

TravelStop TravelStop::in(const QString& country) {
  if (country.isEmpty()) return {};
  return {"flags/" + country.toLower(), LocalizeHelper::CountryName(country)};
}

void TravelScreen::TakeOff(const TravelStop& from, const QString& to) {
  setActive(true);
  show(*placeBehind, *flagBehind, *nameBehind, from);
  placeAhead->setActive(false);
  travellingLabel->setText("<uppercase>" + text("Tournaments/Travelling"));
  destination->setText(to);
  travelCountdown->setActive(false);
  arrivedAtDestinationBtn->setActive(false);
  flown_ = 0;
}

void TravelScreen::Depart(const QString& country) {
  TakeOff(TravelStop::in(country), text("Tournaments/worldtour_nextdestination"));
  arrivedAtDestinationBtn->ButtonClick = [this] { OnStartTour(); };
  Fly(cruises, flightTime);
}

void TravelScreen::FlyOver(const TravelStop& from, const TravelStop& to, std::function<void()> onLanded) {
  TakeOff(from, to.name);
  show(*placeAhead, *flagAhead, *nameAhead, to);
  Fly(landed, flightTime).onEnd([this, onLanded = std::move(onLanded)] {
    onLanded();
    tween::fadeTo(*this, 0, 0.3).onEnd([this] {
      setActive(false);
      setOpacity(1);
    });
  });
}

void TravelScreen::FlyTo(const QString& country, qint64 seconds) {
  show(*placeAhead, *flagAhead, *nameAhead, TravelStop::in(country));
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

Tween& TravelScreen::Fly(double to, double seconds) {
  tweens().cancel(*this);  // the landing may begin before the take-off is over
  return tween::value(*this, flown_, to, seconds,
                      [this](double share) {
                        flown_ = share;
                        Q_EMIT flownChanged();
                      })
      .ease(ease::inOutCirc);
}
