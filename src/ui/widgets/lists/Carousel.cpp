/*
 * Keeps the active dot and tells listeners when a button moves it.
 */
#include "ui/widgets/lists/Carousel.h"

void Carousel::SetCarousel(int count) {
  count_ = count;
  activeDot_ = 0;
  button_Left->setActive(count > 1);
  button_Right->setActive(count > 1);
  button_Left->ButtonClick = [this] { Move(-1); };
  button_Right->ButtonClick = [this] { Move(1); };
  Q_EMIT changed();
}

void Carousel::Move(int steps) {
  // Adding count_ keeps a step left from dot 0 positive: (0 - 1 + 4) % 4 is 3.
  activeDot_ = (activeDot_ + steps + count_) % count_;
  Q_EMIT changed();
  OnCarouselMove.raise(activeDot_);
}
