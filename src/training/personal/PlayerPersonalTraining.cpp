/*
 * Lets the arrow of a skill, counted from 0, rise and fade away again.
 */
#include "training/personal/PlayerPersonalTraining.h"

#include "platform/motion/ItemTween.h"
#include "platform/scene/childrenOf.h"

void PlayerPersonalTraining::Activate(int skill) {
  constexpr double rise = 38, motion = 0.2, begins = 0.2, fades = 2;  // units, seconds
  SceneItem& arrow = *childrenOf<SceneItem>(*arrows).at(std::size_t(skill));
  // A fade still waiting from an earlier call would hide the arrow too soon.
  tweens().cancel(arrow);
  arrow.setOpacity(0);
  arrow.setLocalPosition({arrow.localPosition().x(), 0});
  tween::moveYTo(arrow, rise, motion).delay(begins);
  tween::fadeTo(arrow, 1, motion).delay(begins).ease(ease::outCubic);
  // Fully visible at 0.4 seconds, the arrow is gone at 2.2.
  tween::fadeTo(arrow, 0, motion).delay(fades).ease(ease::inCubic);
}
