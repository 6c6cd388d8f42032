/*
 * Places a tutorial hand on the effects layer and plays its gesture. The controller holds the
 * position, while the inner hand is moved, scaled and faded around it, so a gesture can be changed
 * without losing the place.
 */
#include "ui/effects/TutorialHandController.h"

#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double swipeWay = 160;  // units

void press(SceneItem& hand, double seconds) { tween::scaleTo(hand, 0.82, seconds).ease(ease::inOutQuad).pingPong(); }

void swipe(SceneItem& hand, double way) {
  // Starts half the way before the middle; a negative way swipes to the left.
  hand.setLocalPosition({-way / 2, 0});
  tween::moveXTo(hand, way / 2, 0.9).ease(ease::inOutQuad).repeat();
  // As long as the movement, to stay in step with it. The easing keeps the hand visible until near
  // the end, which hides the jump back.
  tween::fadeTo(hand, 0, 0.9).ease(ease::inQuint).repeat();
}

}  // namespace

void TutorialHandController::SetupHand(TutorialHandState state) {
  // Running tweens would overwrite the values reset below.
  tweens().cancel(*hand);
  hand->setLocalScale(1);
  hand->setLocalPosition({0, 0});
  hand->setOpacity(1);
  switch (state) {
    case TutorialHandState::CLICK:
      return press(*hand, 0.35);
    case TutorialHandState::SWIPE_RIGHT:
      return swipe(*hand, swipeWay);
    case TutorialHandState::SWIPE_LEFT:
      return swipe(*hand, -swipeWay);
    case TutorialHandState::LONG_PRESS_ON_TACTICS:
      return press(*hand, 1);
    case TutorialHandState::LONG_PRESS_TWEEN_TACTICS:
      tween::moveYTo(*hand, swipeWay, 1.2).ease(ease::inOutCubic).delay(0.5).repeat();
      return press(*hand, 1);
  }
}

TutorialHandController* TutorialHandController::SpawnTutorialHand(double x, double y, TutorialHandState state) {
  PageManager& pages = PageManager::Instance();
  auto* hand = copyTemplate<TutorialHandController>("Effects/TutorialHandController", pages.effectsLayer);
  if (!hand) return nullptr;
  pages.MoveObjectToEffectLayer(*hand);
  // Set after the move to the layer, because it counts from the parent.
  hand->setLocalPosition({x, y});
  hand->SetupHand(state);
  return hand;
}
