/*
 * Shrinks an item to 0.9 while it is pressed and brings it back to full size on release.
 */
#include "ui/widgets/TweenHelper.h"

#include "platform/motion/ItemTween.h"

void TweenHelper::ButtonInteractTween(SceneItem* item, bool pressed) {
  if (item) tween::scaleTo(*item, pressed ? 0.9 : 1, 0.1).ease(ease::outQuad);
}
