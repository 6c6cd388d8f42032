/*
 * Lands a bubble by fading it in while it shrinks from five times its size, with a sound as that
 * starts.
 */
#include "training/report/QualityBubble.h"

#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"

void QualityBubble::appear(double delay) {
  setOpacity(0);
  setLocalScale(5);
  tween::fadeTo(*this, 1, 0.25).ease(ease::inSine).delay(delay);
  tween::scaleTo(*this, 1, 0.8).ease(ease::outElastic).delay(delay).onStart([] {
    sounds().reportPointsAddedOnField.Play();
  });
}
