/*
 * Plays the login screen's movements as tweens that run side by side, kept in step only by their
 * delays. onStart ties a sweep of light to the press of each login button, onEnable puts logo,
 * ring and buttons at their starting places and brings them in, and DoTransition takes them out
 * again. The entrance sets its own starting values, so it can follow an exit that has left
 * everything faded and moved.
 */
#include "app/LoginTweenSystem.h"

#include "platform/motion/ItemTween.h"

namespace {

// Tweens still running from before are cancelled first, or they would go on changing the values
// set here. Only x moves; y stays as laid out.
void enter(SceneItem& button, double delay) {
  tweens().cancel(button);
  button.setOpacity(0);
  button.setLocalPosition({600, button.localPosition().y()});
  tween::fadeTo(button, 1, 0.3).delay(delay).ease(ease::outCubic);
  tween::moveXTo(button, 289, 0.3).delay(delay).ease(ease::outCubic);
}

void leave(SceneItem& button, double x, double delay) {
  tween::fadeTo(button, 0, 0.3).delay(delay).ease(ease::outCirc);
  tween::moveXTo(button, x, 0.3).delay(delay).ease(ease::inQuad);
}

// A second press during the sweep cancels it and starts again from the left.
void swoosh(SceneItem& light, double alpha) {
  tweens().cancel(light);
  light.setLocalPosition({-184, light.localPosition().y()});
  light.setOpacity(alpha);
  tween::moveXTo(light, 184, 0.3).ease(ease::outQuad);
  tween::fadeTo(light, 0, 0.3).ease(ease::outQuad);
}

}  // namespace

void LoginTweenSystem::onStart() {
  const auto shinesOnPress = [](MainButton& button, SceneItem& light, double alpha) {
    connect(&button, &MainButton::pressedChanged, &light, [&button, &light, alpha] {
      if (button.isPressed()) swoosh(light, alpha);
    });
  };
  shinesOnPress(*facebookButton, *facebookSwoosh, 0.4);
  shinesOnPress(*googleButton, *googleSwoosh, 0.4);
  shinesOnPress(*letmeplayButton, *letMePlaySwoosh, 0.3);
}

void LoginTweenSystem::onEnable() {
  enter(*facebookButton, 2.1);
  enter(*googleButton, 2.5);
  enter(*letmeplayButton, 2.9);

  tweens().cancel(*logo);
  logo->setOpacity(0);
  logo->setTurn({});
  logo->setLocalPosition({420, -311});
  logo->setLocalScale(0.1);
  // Three full turns, from 1 to 1.6. The move, the growth and the fade start at 1.2 and take 0.4,
  // so all end at 1.6, just when the ring begins to show.
  tween::turnTo(*logo, {0, 0, 1080}, 0.6).delay(1);
  tween::moveTo(*logo, {0, 0}, 0.4).delay(1.2).ease(ease::inQuad);
  tween::scaleTo(*logo, 1, 0.4).delay(1.2).ease(ease::inCirc);
  tween::fadeTo(*logo, 1, 0.4).delay(1.2).ease(ease::inCirc);

  tweens().cancel(*theRing);
  theRing->setOpacity(0);
  theRing->setLocalScale(1);
  tween::fadeTo(*theRing, 1, 0.1).delay(1.6).ease(ease::inCirc);
  tween::scaleTo(*theRing, 1.02, 2).delay(1.4).ease(ease::inOutQuad).pingPong();
  backgroundImage->setActive(true);
}

void LoginTweenSystem::DoTransition() {
  tween::moveTo(*logo, {-140, 0}, 0.3).ease(ease::inQuad);
  tween::fadeTo(*logo, 0, 0.3).ease(ease::inCirc);
  tween::turnTo(*logo, {0, 0, 720}, 0.3).ease(ease::inCirc);
  tween::fadeTo(*theRing, 0, 0.1).ease(ease::outCirc);
  leave(*facebookButton, -90, 0.1);
  leave(*googleButton, -90, 0.2);
  leave(*letmeplayButton, -133, 0.3);
  backgroundImage->setActive(false);
}
