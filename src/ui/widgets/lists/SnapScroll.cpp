/*
 * Slides a strip of sections sideways: section 2 stands at -1280 * 2 = -2560. The arrows pulse
 * from onEnable to onDisable, and each is active only while a section lies on its side. The number
 * given to SetupScrollSnap limits the right arrow and GoToSectionNeighbour.
 */
#include "ui/widgets/lists/SnapScroll.h"

#include "platform/motion/ItemTween.h"
#include "platform/scene/Look.h"

void SnapScroll::onEnable() {
  // Noted before the tweens move the arrows, so that onDisable can put them back.
  rightHome_ = swipeArrowRight->localPosition();
  leftHome_ = swipeArrowLeft->localPosition();
  tween::moveXTo(*swipeArrowRight, 632, 0.75).ease(ease::inQuad).pingPong(Look::calls());
  tween::moveXTo(*swipeArrowLeft, -632, 0.75).ease(ease::inQuad).pingPong(Look::calls());
}

void SnapScroll::onDisable() {
  tweens().cancel(*swipeArrowRight);
  tweens().cancel(*swipeArrowLeft);
  swipeArrowRight->setLocalPosition(rightHome_);
  swipeArrowLeft->setLocalPosition(leftHome_);
}

void SnapScroll::SetupScrollSnap(int sections) {
  sectionsCount_ = sections;
  SetSwipeArrows();
}

void SnapScroll::SetSwipeArrows() {
  swipeArrowLeft->setActive(currentSectionIndex_ > 0);
  swipeArrowRight->setActive(currentSectionIndex_ < sectionsCount_ - 1);
}

void SnapScroll::JumpToSectionAnchor(int index) {
  tweens().cancel(*scrollSection);
  tween::moveXTo(*scrollSection, -SECTION_WIDTH * index, 0.2).ease(ease::inOutQuad);
  currentSectionIndex_ = index;
  OnNewIndex.raise(index);
  SetSwipeArrows();
}

void SnapScroll::GoToSectionNeighbour(SwipeDirection direction) {
  const int next = currentSectionIndex_ + (direction == SwipeDirection::RIGHT ? 1 : -1);
  if (next >= 0 && next < sectionsCount_) JumpToSectionAnchor(next);
}
