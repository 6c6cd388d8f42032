/*
 * Shows a word at double size and lets it spring back to normal.
 */
#include "ui/widgets/panels/Stamp.h"

#include "platform/motion/ItemTween.h"

void Stamp::land(const QString& term) {
  constexpr double landTime = 0.35;  // seconds
  word->setTerm(term);
  setActive(true);
  setLocalScale(2);
  tween::scaleTo(*this, 1, landTime).ease(ease::outBack);
}
