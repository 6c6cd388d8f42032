/*
 * Moves the shirts, names and "VS" through the opening of a match. Setup places everything and
 * starts the flight; for a film SendTShirtsToName then parks the shirts beside the names, and
 * EndAnimation sends them to the score and releases the page. Positions count from the middle, and
 * each later step cancels the shirts' running tweens first.
 */
#include "match_screens/opening/MatchPreAnimation.h"

#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"

static constexpr double delay = 0.2, flight = 1;  // seconds

void MatchPreAnimation::Setup(const Zarvo::MatchClubs& clubs, const QString& matchTypeAndDescription) {
  const auto& [homeClub, awayClub] = clubs;
  setActive(true);
  pageHold_.set(true);
  home->show(homeClub, awayClub);
  away->show(awayClub, homeClub);
  matchTypeLabel->setText(matchTypeAndDescription);
  shirtHome->SetShirt(homeClub.kit);
  shirtAway->SetShirt(awayClub.kit);

  labels->setOpacity(0);
  versus->setLocalScale(0);
  tween::scaleTo(*versus, 1, 0.4).ease(ease::outElastic).delay(delay + 0.1);
  FlyIn(*shirtHome, -1);
  FlyIn(*shirtAway, 1);
  // The names wait until the shirts have landed, 1.2 seconds after the start.
  tween::fadeTo(*labels, 1, 0.5).delay(delay + flight);
  tween::after(*this, delay, [this] { PlayTShirtSound(); });
}

void MatchPreAnimation::FlyIn(MatchPreAnimation_ShirtRotate& shirt, int side) {
  const double height = shirt.localPosition().y();
  shirt.Rotate(side > 0);
  // On a width of 1000 a shirt of 200 starts 600 from the middle, just out of sight, and stops at
  // 250.
  shirt.setLocalPosition({side * (width() / 2 + shirt.width()), height});
  tween::moveXTo(shirt, side * width() / 4, flight).ease(ease::outBack).delay(delay);
}

void MatchPreAnimation::PlayTShirtSound() {
  sounds().matchTShirtsFlyIn.Play();
  PlayCrowd(7.5);
}

void MatchPreAnimation::PlayCrowd(double seconds) {
  SoundManager& sound = SoundManager::Instance();
  constexpr double volume = 0.4, fadeTime = 2;
  const QStringList& crowd = sounds().matchNoChanceAtmosphere.clips;
  for (const auto& [number, start] : {std::pair(1, 0.0), std::pair(4, 0.0), std::pair(3, 1.0)}) {
    sound.PlayClipWithFadeOut(sound.SoundSource(), crowd.value(number), volume, seconds, fadeTime, start);
  }
}

void MatchPreAnimation::SendTShirtsToName() {
  tween::scaleTo(*versus, 0, 0.3).ease(ease::inBack);
  tween::fadeTo(*ground, 0, 0.5);
  constexpr double small = 150, aside = 66;
  for (MatchPreAnimation_ShirtRotate* shirt : {shirtHome, shirtAway}) {
    // The flight may still be running and would pull the shirt elsewhere.
    tweens().cancel(*shirt);
    const double out = width() / 2 - aside;
    const double low = home->localPosition().y() + home->height() / 2 - 46;
    shirt->RotateToCenter();
    tween::scaleTo(*shirt, small / shirt->width(), 0.3);
    tween::moveTo(*shirt, {shirt == shirtHome ? -out : out, low}, 0.8).ease(ease::outExpo).delay(0.05);
  }
  // This method is its own handler for a resize, so the old entry goes first, or they would pile
  // up.
  stage().resized.remove(*this);
  stage().resized.add(*this, [this] { SendTShirtsToName(); });  // the names have moved
}

void MatchPreAnimation::EndAnimation(SceneItem& homePlace, SceneItem& awayPlace) {
  if (!isActive()) return;
  // Otherwise a resize would send the shirts back to the names.
  stage().resized.remove(*this);
  for (SceneItem* one : {versus, labels}) {
    tweens().cancel(*one);
    tween::scaleTo(*one, 0, 0.3).ease(ease::inBack);
  }
  tween::fadeTo(*ground, 0, 0.5);
  SendShirtOut(*shirtHome, homePlace);
  SendShirtOut(*shirtAway, awayPlace);
  // The longest move takes 0.55 seconds with its delay, so all is over before the item is hidden.
  tween::after(*this, 0.6, [this] {
    setActive(false);
    pageHold_.set(false);
  });
}

// For a place 60 wide, a shirt picture of 300 shrinks to 0.3, which is 90, and the shirt in it
// fills 60.
void MatchPreAnimation::SendShirtOut(MatchPreAnimation_ShirtRotate& shirt, SceneItem& place) {
  tweens().cancel(shirt);
  shirt.RotateToCenter();
  // The shirt fills two thirds of its picture.
  tween::scaleTo(shirt, 1.5 * place.width() / shirt.width(), 0.5).ease(ease::outQuad);
  tween::moveToItem(shirt, place, 0.5).ease(ease::outExpo).delay(0.05);
}
