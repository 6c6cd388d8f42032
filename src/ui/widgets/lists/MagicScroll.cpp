#include "ui/widgets/lists/MagicScroll.h"

void MagicScroll::componentComplete() {
  SceneItem::componentComplete();
  home_ = y();
  list_->OnScrolled.add(*this, [this](double position) { UpdateScroller(position); });
}

/// A list that is pulled down beyond its beginning takes the head along at once.
void MagicScroll::UpdateScroller(double position) {
  const double way = position < 0 ? position : std::max(0.0, position - waitAtY_);
  setY(home_ - std::min(way, most_));
}
