/*
 * Shows a flight whose progress is one number, flown_, that fly moves on. A flight to a goal not
 * yet known goes in steps: depart rises to the cruising share, flyTo names the goal and starts a
 * countdown, and the end of that calls arrive, which lands and offers the button. flyOver goes
 * from take-off to landing in one movement and then hides the screen.
 */
#include "competitions/tour/journey/TravelScreen.h"

#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"

namespace {

constexpr double cruises = 0.5, landed = 0.86;  // shares of the way

// A stop without a sprite, such as the one made for an empty country, hides its whole place.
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

void TravelScreen::takeOff(const TravelStop& from, const QString& to) {
  setActive(true);
  show(*placeBehind, *flagBehind, *nameBehind, from);
  placeAhead->setActive(false);
  travellingLabel->setText("<uppercase>" + text("Tournaments/Travelling"));
  destination->setText(to);
  travelCountdown->setActive(false);
  arrivedAtDestinationBtn->setActive(false);
  flown_ = 0;
}

void TravelScreen::depart(const QString& country) {
  takeOff(TravelStop::in(country), text("Tournaments/worldtour_nextdestination"));
  // Start and Retry are the same button with another label, so OnStartTour hears both clicks.
  arrivedAtDestinationBtn->ButtonClick = [this] { OnStartTour(); };
  fly(cruises, flightTime);
}

void TravelScreen::flyOver(const TravelStop& from, const TravelStop& to, std::function<void()> onLanded) {
  takeOff(from, to.name);
  // Must come after takeOff, which hides the place ahead.
  show(*placeAhead, *flagAhead, *nameAhead, to);
  fly(landed, flightTime).onEnd([this, onLanded = std::move(onLanded)] {
    onLanded();
    tween::fadeTo(*this, 0, 0.3).onEnd([this] {
      setActive(false);
      // The fade ends at 0, and without this the next flight would be invisible.
      setOpacity(1);
    });
  });
}

void TravelScreen::flyTo(const QString& country, qint64 seconds) {
  show(*placeAhead, *flagAhead, *nameAhead, TravelStop::in(country));
  destination->setText(LocalizeHelper::CountryName(country));
  travelCountdown->SetTextAround(text("Tournaments/worldtour_text4"));
  travelCountdown->setActive(true);
  travelCountdown->ResetSeconds(double(seconds)).Play();
  travelCountdown->OnCountdownEnd.add(*this, [this](double) { arrive(); });
}

void TravelScreen::arrive() {
  fly(landed, 1.2);
  travelCountdown->setActive(false);
  travellingLabel->setText("<uppercase>" + text("Tournaments/Arrived"));
  offerWay("Misc/Start");
}

void TravelScreen::offerWay(const QString& term) {
  arrivedAtDestinationBtn->labelText->setTerm(term);
  arrivedAtDestinationBtn->setActive(true);
  arrivedAtDestinationBtn->setLocalScale(0);
  tween::scaleTo(*arrivedAtDestinationBtn, 1, 0.3).ease(ease::inOutExpo);
}

Tween& TravelScreen::fly(double to, double seconds) {
  tweens().cancel(*this);  // the landing may begin before the take-off is over
  // Begins at the present share, so there is no jump: an arrival at 0.3 goes on from there to
  // 0.86.
  return tween::value(*this, flown_, to, seconds,
                      [this](double share) {
                        flown_ = share;
                        Q_EMIT flownChanged();
                      })
      .ease(ease::inOutCirc);
}
