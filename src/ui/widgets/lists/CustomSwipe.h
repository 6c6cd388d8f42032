#pragma once

#include <functional>

#include "platform/motion/FrameLoop.h"
#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"

/// A place inside a page or a modal that is leafed through by quick swipes. Each is named after the side that it brings
/// into view: the left one when the finger moves right.
class CustomSwipe : public SceneItem, public DragHandler {
  Q_OBJECT
  QML_ELEMENT

 public:
  std::function<void()> OnSwipeLeft;
  std::function<void()> OnSwipeRight;

  void beginDrag(const PointerEvent&) override {
    began_ = gameClock().unscaledTime();
    isOver_ = false;
  }

  void drag(const PointerEvent& event) override {
    constexpr double longest = 0.5;    // seconds
    constexpr double shortest = 0.05;  // of the screen's width
    const double way = event.position.x() - event.pressPosition.x();
    if (isOver_ || std::abs(way) <= shortest * stage().screenSize().width()) return;
    isOver_ = true;
    const auto& swiped = way > 0 ? OnSwipeLeft : OnSwipeRight;
    if (swiped && gameClock().unscaledTime() - began_ <= longest) swiped();
  }

 private:
  double began_ = 0;
  bool isOver_ = false;
};
