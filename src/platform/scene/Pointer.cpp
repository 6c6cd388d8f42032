#include "platform/scene/Pointer.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QTouchEvent>
#include <QWheelEvent>
#include <algorithm>

#include "platform/motion/FrameLoop.h"
#include "platform/scene/Mirror.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"

namespace {

constexpr int mouseFinger = 0;
constexpr double dragStartsAfter = 0.05;  // inches; less is a trembling finger
constexpr double clickEndsAfter = 0.2;    // inches; a list may follow the finger a little, and the tap still counts
constexpr double fingertip = 0.28;        // inches; whatever is smaller takes the finger beyond its edges, too

constexpr double doubleTap = 0.5;  // seconds

template <class Handler>
QQuickItem* closest(QQuickItem* item) {
  while (item && !dynamic_cast<Handler*>(item)) item = item->parentItem();
  return item;
}

/// When nobody wants the drag, the innermost item takes it.
QQuickItem* draggedTowards(QPointF way, QQuickItem* innermost) {
  for (QQuickItem* item = innermost; item; item = closest<DragHandler>(item->parentItem())) {
    if (dynamic_cast<const DragHandler*>(item)->wantsDrag(way)) return item;
  }
  return innermost;
}

bool takesTaps(const SceneItem& item) {
  return item.takesTaps || dynamic_cast<const PressHandler*>(&item) || dynamic_cast<const DragHandler*>(&item);
}

QQuickItem* topmost(QQuickItem* item, QPointF scenePosition, const QQuickItem* carried) {
  if (item == carried || !item->isVisible() || !item->isEnabled()) return nullptr;
  const auto* sceneItem = qobject_cast<SceneItem*>(item);
  if (sceneItem && !sceneItem->blocksTaps) return nullptr;

  const bool isInside = item->contains(item->mapFromScene(scenePosition));
  if (item->clip() && !isInside) return nullptr;

  QList<QQuickItem*> children = item->childItems();
  std::stable_sort(children.begin(), children.end(), [](auto* one, auto* other) { return one->z() < other->z(); });
  for (auto child = children.rbegin(); child != children.rend(); ++child) {
    if (QQuickItem* hit = topmost(*child, scenePosition, carried)) return hit;
  }
  return sceneItem && isInside && takesTaps(*sceneItem) ? item : nullptr;
}

bool isWithinReach(const QQuickItem& item, QPointF scenePosition) {
  const double finger = fingertip * stage().dotsPerInch();
  const QRectF place = item.mapRectToScene({0, 0, item.width(), item.height()});
  const double besides = std::max(0.0, (finger - place.width()) / 2);
  const double above = std::max(0.0, (finger - place.height()) / 2);
  return place.adjusted(-besides, -above, besides, above).contains(scenePosition);
}

/// The item that a press there goes to: the one below the finger, or else one within the reach of a fingertip.
QQuickItem* pressedAt(QPointF scenePosition) {
  if (QQuickItem* item = closest<PressHandler>(pointer().itemAt(scenePosition))) return item;
  const double reach = fingertip * stage().dotsPerInch() / 4;
  for (const QPointF way : {QPointF(0, reach), QPointF(0, -reach), QPointF(reach, 0), QPointF(-reach, 0)}) {
    QQuickItem* neighbour = closest<PressHandler>(pointer().itemAt(scenePosition + way));
    if (neighbour && isWithinReach(*neighbour, scenePosition)) return neighbour;
  }
  return nullptr;
}

}  // namespace

Pointer& pointer() {
  static Pointer instance;
  return instance;
}

Pointer::Pointer() {
  frameLoop().frameBegins.add(*this, [this] { beginFrame(); });
}

void Pointer::watch(QQuickWindow& window) {
  window_ = &window;
  window.installEventFilter(this);
}

bool Pointer::eventFilter(QObject* watched, QEvent* event) {
  switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonDblClick:
    case QEvent::MouseButtonRelease:
    case QEvent::MouseMove:
      addMouse(*static_cast<QMouseEvent*>(event));
      return true;
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
      addFingers(*static_cast<QTouchEvent*>(event));
      return true;
    case QEvent::TouchCancel:
      for (const Touch& touch : touches_) input_.push_back({touch.id, Touch::Phase::Cancelled, touch.position});
      return true;
    case QEvent::Wheel: {
      const auto* turned = static_cast<QWheelEvent*>(event);
      frameLoop().post([this, place = turned->position(), notches = turned->angleDelta().y() / 120.0] {
        wheel.raise(place, notches);
      });
      return true;
    }
    case QEvent::KeyPress: {
      const int key = static_cast<QKeyEvent*>(event)->key();
      if (key == Qt::Key_Escape || key == Qt::Key_Back) frameLoop().post([this] { backKey.raise(); });
      if (key == Qt::Key_Return || key == Qt::Key_Enter) frameLoop().post([this] { returnKey.raise(); });
      return false;
    }
    default:
      return QObject::eventFilter(watched, event);
  }
}

void Pointer::addMouse(const QMouseEvent& mouse) {
  const bool isMove = mouse.type() == QEvent::MouseMove;
  const bool isLeft = isMove ? mouse.buttons().testFlag(Qt::LeftButton) : mouse.button() == Qt::LeftButton;
  if (mouse.source() != Qt::MouseEventNotSynthesized || !isLeft) return;
  const bool isRelease = mouse.type() == QEvent::MouseButtonRelease;
  add(mouseFinger,
      isMove      ? Touch::Phase::Moved
      : isRelease ? Touch::Phase::Ended
                  : Touch::Phase::Began,
      mouse.position());
}

void Pointer::addFingers(QTouchEvent& event) {
  for (const QEventPoint& point : event.points()) {
    const int finger = point.id() + 1;
    if (point.state() == QEventPoint::Pressed) add(finger, Touch::Phase::Began, point.position());
    if (point.state() == QEventPoint::Updated) add(finger, Touch::Phase::Moved, point.position());
    if (point.state() == QEventPoint::Released) add(finger, Touch::Phase::Ended, point.position());
  }
  event.accept();
}

QPointF Pointer::flipped(QPointF position) const {
  return {Mirror::isOn() ? window_->width() - position.x() : position.x(), window_->height() - position.y()};
}

void Pointer::add(int id, Touch::Phase phase, QPointF scenePosition) {
  const QPointF position = flipped(scenePosition);
  if (phase == Touch::Phase::Moved && !input_.empty() && input_.back().id == id &&
      input_.back().phase == Touch::Phase::Moved) {
    input_.back().position = position;
    return;
  }
  input_.push_back({id, phase, position});
}

void Pointer::beginFrame() {
  takeInput();
  if (!touches_.empty()) dispatch(touches_.front());
}

void Pointer::takeInput() {
  std::erase_if(touches_, [](const Touch& touch) {
    return touch.phase == Touch::Phase::Ended || touch.phase == Touch::Phase::Cancelled;
  });
  for (Touch& touch : touches_) {
    touch.phase = Touch::Phase::Stationary;
    touch.movement = {};
    touch.deltaTime = gameClock().unscaledDeltaTime();
  }

  // Each phase of a finger is seen by one frame: what follows a press or a move within the same frame waits.
  std::vector<int> served;
  std::vector<Input> later;
  for (const Input& next : std::exchange(input_, {})) {
    if (std::find(served.begin(), served.end(), next.id) != served.end()) {
      later.push_back(next);
      continue;
    }
    served.push_back(next.id);
    const auto known =
        std::find_if(touches_.begin(), touches_.end(), [&](const Touch& touch) { return touch.id == next.id; });
    if (next.phase == Touch::Phase::Began) {
      if (known != touches_.end()) touches_.erase(known);
      touches_.push_back({next.id, next.phase, next.position, {}, 0});
    } else if (known != touches_.end()) {
      known->phase = next.phase;
      known->movement = next.position - known->position;
      known->position = next.position;
    }
  }
  input_.insert(input_.begin(), later.begin(), later.end());
}

PointerEvent Pointer::describe(const Touch& touch) const {
  return {touch.position, pressPosition_, touch.movement, flipped(touch.position)};
}

void Pointer::dispatch(const Touch& touch) {
  switch (touch.phase) {
    case Touch::Phase::Began:
      return press(touch);
    case Touch::Phase::Moved:
      return move(describe(touch));
    case Touch::Phase::Ended:
      return lift(describe(touch));
    case Touch::Phase::Cancelled:
      return letGo();
    case Touch::Phase::Stationary:
      return;
  }
}

// Looked up before each call, since the call before may have deleted the item.
PressHandler* Pointer::pressHandler() const { return dynamic_cast<PressHandler*>(pressed_.data()); }
DragHandler* Pointer::dragHandler() const { return dynamic_cast<DragHandler*>(dragged_.data()); }

void Pointer::press(const Touch& touch) {
  QGuiApplication::inputMethod()->commit();  // the last word is written, too, when somebody presses "Send"
  pressPosition_ = touch.position;
  isDragging_ = isOutside_ = false;
  const PointerEvent event = describe(touch);
  pressed_ = pressedAt(event.scenePosition);
  if (isSecondTap(touch) && pressedAt(flipped(lastTap_.position)) != lastTap_.item) pressed_ = nullptr;
  dragged_ = closest<DragHandler>(itemAt(event.scenePosition));
  if (pressHandler()) pressHandler()->pointerDown(event);
}

/// A finger that taps twice means what it tapped first, not what has come there since.
bool Pointer::isSecondTap(const Touch& touch) const {
  const QPointF way = touch.position - lastTap_.position;
  const bool isSamePlace = std::hypot(way.x(), way.y()) < fingertip * stage().dotsPerInch();
  return lastTap_.item && isSamePlace && gameClock().unscaledTime() - lastTap_.time < doubleTap;
}

void Pointer::move(const PointerEvent& event) {
  const QPointF way = event.position - event.pressPosition;
  const double inches = std::hypot(way.x(), way.y()) / stage().dotsPerInch();
  if (!isDragging_ && dragHandler() && inches > dragStartsAfter) {
    isDragging_ = true;
    dragged_ = draggedTowards(way, dragged_);
    dragHandler()->beginDrag(event);
  }
  if (isDragging_ && dragged_ != pressed_ && inches > clickEndsAfter) cancelPress();
  if (isDragging_ && dragHandler()) dragHandler()->drag(event);
  if (pressHandler() && !isOutside_ && !isWithinReach(*pressed_, event.scenePosition)) {
    isOutside_ = true;
    pressHandler()->pointerExit(event);
  }
}

void Pointer::lift(const PointerEvent& event) {
  if (isDragging_ && dragHandler()) dragHandler()->endDrag(event);
  if (pressHandler()) {
    const bool isClick = pressedAt(event.scenePosition) == pressed_;
    pressHandler()->pointerUp(event);
    if (isClick) lastTap_ = {pressed_, event.position, gameClock().unscaledTime()};
    if (isClick && pressHandler()) pressHandler()->pointerClick(event);
  }
  pressed_ = dragged_ = nullptr;
}

void Pointer::cancelPress() {
  PressHandler* handler = pressHandler();
  pressed_ = nullptr;
  if (handler && !touches_.empty()) handler->pointerUp(describe(touches_.front()));
}

void Pointer::letGo() {
  if (isDragging_ && dragHandler()) dragHandler()->endDrag(describe(touches_.front()));
  cancelPress();
  dragged_ = nullptr;
}

QQuickItem* Pointer::itemAt(QPointF scenePosition, const QQuickItem* carried) const {
  return topmost(window_->contentItem(), scenePosition, carried);
}
