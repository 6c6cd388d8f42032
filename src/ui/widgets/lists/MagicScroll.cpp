#include "ui/widgets/lists/MagicScroll.h"

void MagicScroll::Set() {
  const bool allFits = scroller->longestWay() == 0;
  scroller->disableVerticalScrolling = allFits;
  scroller->canScroll = !allFits;
  scroller->OnScrolled.remove(*this);
  scroller->OnScrolled.add(*this, [this](double position) { UpdateScroller(position); });
  UpdateScroller(scroller->position());
}

void MagicScroll::EnabledScroller() {
  scroller->disableVerticalScrolling = false;
  scroller->canScroll = true;
}

void MagicScroll::UnSet() {
  scroller->disableVerticalScrolling = true;
  scroller->canScroll = false;
  magicScrollContent->setLocalPosition({0, 0});
}

void MagicScroll::UpdateScroller(double position) {
  double place = magicScrollContent->localPosition().y();
  switch (scrollType) {
    case ScrollType::AlwaysFollow:
      place = position;
      break;
    case ScrollType::Lock:
      place = qMin(position, scroller->paddingTop());
      break;
    case ScrollType::WaitAndLock:
      if (position > waitAtY)
        place = position - waitAtY;
      else if (position < 0)
        place = position;
      place = qMin(place, waitAtY);
      break;
  }
  magicScrollContent->setLocalPosition({magicScrollContent->localPosition().x(), place});
}
