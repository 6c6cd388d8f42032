#pragma once

#include <QObject>
#include <QPointF>
#include <QPointer>
#include <QQuickWindow>
#include <map>
#include <vector>

#include "platform/Event.h"

/// A finger on the screen as a frame sees it; the mouse is one finger. Positions are pixels of the window from its
/// lower left corner, y upwards; from the right where the canvas is mirrored.
struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended, Cancelled };

  int id = 0;
  Phase phase = Phase::Began;
  QPointF position;
  QPointF movement;      // since the frame before
  double deltaTime = 0;  // seconds in which the movement was made
};

/// What a press or a drag tells an item. Positions and movements as in Touch.
struct PointerEvent {
  QPointF position;
  QPointF pressPosition;
  QPointF movement;
  QPointF scenePosition;  // in the window's own coordinates, for mapFromScene
};

/// An item that is pressed and clicked. A click is a press that ends on the item without having become somebody
/// else's drag.
class PressHandler {
 public:
  virtual ~PressHandler() = default;
  virtual void pointerDown(const PointerEvent&) {}
  virtual void pointerUp(const PointerEvent&) {}
  virtual void pointerExit(const PointerEvent&) {}
  virtual void pointerClick(const PointerEvent&) {}
};

/// An item that is dragged. A drag goes to the innermost one around the finger that wants it.
class DragHandler {
 public:
  virtual ~DragHandler() = default;
  /// A finger has come down on it. True when that has stopped it.
  virtual bool stopAtPress() { return false; }
  /// Asked once, when the finger has set out.
  virtual bool wantsDrag(QPointF /* way */) const { return true; }
  /// Such as a slider: the rest of the screen stands still, and other fingers can tap there.
  virtual bool isControl() const { return false; }
  virtual void beginDrag(const PointerEvent&) {}
  virtual void drag(const PointerEvent&) = 0;
  virtual void endDrag(const PointerEvent&) {}
};

/// Collects what fingers, mouse and keys do between two frames and hands it out when a frame begins: to whoever reads
/// `touches`, and as presses and drags to the items below. Several fingers press at a time, but only one drags.
class Pointer : public QObject, public Owner {
 public:
  Pointer();

  void watch(QQuickWindow& window);

  const std::vector<Touch>& touches() const { return touches_; }
  /// None when that finger has left the glass.
  const Touch* touch(int id) const;
  /// False for a finger that came down while another one scrolled.
  bool isPressing(int finger) const { return presses_.contains(finger); }

  /// What fingers press ends without a click: it moves away below them.
  void cancelPress();
  /// What fingers press and drag ends, without a click.
  void letGo();
  /// The same. From now on the item follows this finger by itself, and the others press nothing meanwhile.
  void handOver(int finger, QQuickItem& follower);

  struct Tap {
    QPointer<QQuickItem> item = {};
    QPointF position = {};

    bool isNear(QPointF other) const;
    /// On the same item, which may have moved, or on whatever is there by now.
    bool isAt(QPointF other, const QQuickItem* pressed) const { return isNear(other) || (pressed && pressed == item); }
  };
  const Tap& lastTap() const { return lastTap_; }
  /// He hasn't seen yet what this tap has brought: another one there is ignored, until half a second after the last
  /// change below his finger. If he has tapped elsewhere since, he means what he taps.
  void restWhereTapped(const Tap& tap);
  /// Seconds between the newest press and the one before it there, be it another finger's, or one that was ignored.
  double pause() const { return pause_; }
  /// It has come so soon that he can't have read what the one before has brought.
  bool isTappingOn() const;

  /// Pixels that a finger goes while it only taps.
  static double longestSlip();

  /// The topmost item that takes taps at a place of the window, or none. What the finger carries is passed over.
  QQuickItem* itemAt(QPointF scenePosition, const QQuickItem* carried = nullptr) const;

  /// What a finger is above while it carries something, in any frame of the drag, mirrored or not:
  ///
  ///     if (auto* place = pointer().itemUnder<TacticsPlace>(event.position, this)) place->light();
  template <class Item>
  Item* itemUnder(QPointF position, const QQuickItem* carried = nullptr) const {
    QQuickItem* item = itemAt(flipped(position), carried);
    while (item && !qobject_cast<Item*>(item)) item = item->parentItem();
    return qobject_cast<Item*>(item);
  }

  Event<> backKey;
  Event<> returnKey;
  Event<QPointF, double> wheel;  // where in the window, and by how many notches

  bool eventFilter(QObject* watched, QEvent* event) override;

 private:
  struct Input {
    int id;
    Touch::Phase phase;
    QPointF position;
  };

  /// From the window's coordinates to those of Touch, and back.
  QPointF flipped(QPointF position) const;
  void beginFrame();
  bool takeKey(QKeyEvent& event);
  void addMouse(const QMouseEvent& mouse);
  void addFingers(QTouchEvent& event);
  void add(int id, Touch::Phase phase, QPointF scenePosition);
  void takeInput();

  /// What a finger does from its press on.
  struct Press {
    PointerEvent event;  // its last one
    QPointer<QQuickItem> pressed = {};
    QPointer<QQuickItem> dragged = {};
    bool isDragging = false;
    bool isOutside = false;

    PressHandler* pressHandler() const;
    DragHandler* dragHandler() const;
    bool hasDrag() const { return isDragging && dragged; }  // what is dragged may be thrown away
    bool hasControl() const { return hasDrag() && dragHandler() && dragHandler()->isControl(); }
  };

  void dispatch(const Touch& touch);
  void press(const Touch& touch);
  void notePause(const Tap& press);
  bool isSecondTap(QPointF position, const QQuickItem* pressed) const;
  void lookWhereTapped();
  void move(Press& press);
  void beginDrag(Press& press, QPointF way);
  void lift(Press& press);
  void leaveField();
  void cancel(Press& press);
  void letGo(Press& press);

  QQuickWindow* window_ = nullptr;
  std::vector<Input> input_;
  std::vector<Touch> touches_;
  std::map<int, Press> presses_;  // by finger
  struct LastTap : Tap {
    double time = -1;                 // or when something has changed there since
    bool isUnseen = false;            // what it has brought
    QPointer<QQuickItem> below = {};  // what lies there meanwhile
  } lastTap_;
  std::vector<std::pair<Tap, double>> lastPresses_;  // and when
  double pause_ = 0;
};

Pointer& pointer();
