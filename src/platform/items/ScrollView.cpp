#include "platform/items/ScrollView.h"

#include <cmath>

#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"

namespace {

constexpr double slowdown = 0.135;    // what a second leaves of the speed
constexpr double stretch = 0.45;      // how far the content follows the finger beyond its ends
constexpr double springBack = 12;     // shares of the way back a second
constexpr double standstill = 4;      // units a second; slower looks like standing
constexpr double readable = 60;       // units a second; whoever taps a row that moves no quicker means that row
constexpr double unitsPerNotch = 90;  // of a mouse wheel

/// What stands still in a list, such as the user's own row at its foot, leaves the finger to the list.
ScrollView* listAround(const ScrollView& still) {
  QQuickItem* item = still.parentItem();
  while (item && !qobject_cast<ScrollView*>(item)) item = item->parentItem();
  return static_cast<ScrollView*>(item);
}

}  // namespace

ScrollView::ScrollView(QQuickItem* parent) : SceneItem(parent) {
  setClip(true);
  eachFrame([this] { glide(); });
  pointer().wheel.add(*this, [this](QPointF place, double notches) {
    if (!isActiveInScene() || !canScroll || !contains(mapFromScene(place))) return;
    setPosition(qBound(0.0, position_ - notches * unitsPerNotch, longestWay()));
  });
}

void ScrollView::setPosition(double position) {
  if (movement == Movement::Clamped) position = qBound(0.0, position, longestWay());
  if (position_ == position) return;
  position_ = position;
  if (isHorizontal)
    content->setX(-position);
  else
    content->setY(-position);
  OnScrolled.raise(position);
  Q_EMIT scrolled();
}

void ScrollView::stop() {
  tweens().cancel(*this);
  velocity_ = 0;
}

Tween& ScrollView::scrollTo(double position, double seconds, Place place) {
  stop();
  return tweens().start(
      *this, seconds,
      [this, position] {
        const double from = position_;
        return [this, from, position](double share) { setPosition(from + (position - from) * share); };
      },
      place);
}

double ScrollView::beyond() const {
  if (movement == Movement::Free) return 0;
  if (position_ < 0) return position_;
  return qMax(0.0, position_ - longestWay());
}

double ScrollView::ownSpeed() const { return beyond() != 0 ? springBack * beyond() : velocity_; }

/// Nobody reacts at once: whoever taps a row that has only just come to rest wanted to stop it.
bool ScrollView::stopAtPress() {
  constexpr double reaction = 0.25;  // seconds
  velocity_ = 0;
  return gameClock().unscaledTime() - std::exchange(lastRush_, -reaction) < reaction;
}

void ScrollView::beginDrag(const PointerEvent& event) {
  if (!canScroll) {
    if (ScrollView* list = listAround(*this)) list->beginDrag(event);
    return;
  }
  stop();
  isDragged_ = true;
}

void ScrollView::drag(const PointerEvent& event) {
  if (!canScroll) {
    if (ScrollView* list = listAround(*this)) list->drag(event);
    return;
  }
  const double way = (isHorizontal ? -event.movement.x() : event.movement.y()) / stage().canvasScale();
  draggedSince_ += way;
  const double before = position_;
  setPosition(position_ + way * (beyond() == 0 ? 1 : stretch));
  if (position_ != before) pointer().cancelPress();
}

void ScrollView::endDrag(const PointerEvent& event) {
  if (!canScroll) {
    if (ScrollView* list = listAround(*this)) list->endDrag(event);
    return;
  }
  isDragged_ = false;
  if (!hasInertia) velocity_ = 0;
}

void ScrollView::onDisable() {
  isDragged_ = false;
  velocity_ = 0;
}

void ScrollView::glide() {
  const double seconds = gameClock().unscaledDeltaTime();
  if (seconds <= 0) return;
  if (isDragged_) {
    // The speed at which the finger lets go, without the jitter of its last moment.
    velocity_ += (std::exchange(draggedSince_, 0) / seconds - velocity_) * 0.5;
    return;
  }
  if (std::abs(ownSpeed()) > readable) lastRush_ = gameClock().unscaledTime();
  if (const double way = beyond(); way != 0) {
    velocity_ = 0;
    const double left = way * std::exp(-springBack * seconds);
    setPosition(std::abs(left) < 0.5 ? position_ - way : position_ - way + left);
  } else if (velocity_ != 0) {
    const double before = position_;
    setPosition(position_ + velocity_ * seconds);
    velocity_ *= std::pow(slowdown, seconds);
    if (std::abs(velocity_) < standstill || position_ == before) velocity_ = 0;  // at an end that doesn't give way
  }
}
