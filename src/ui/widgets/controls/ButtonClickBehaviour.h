#pragma once

#include "platform/motion/FrameLoop.h"
#include "platform/scene/Pointer.h"
#include "ui/widgets/TweenHelper.h"

/// The click of tiles and rows in lists: a finger that scrolls or swipes does not click them, and two quick taps count
/// once.
class ButtonClickBehaviour : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_ELEMENT

 public:
  static constexpr double ANTI_DOUBLE_CLICK_TIMER = 0.1;  // seconds

  std::function<void()> OnButtonClick;
  std::function<void()> OnButtonDown;
  std::function<void()> OnButtonUp;
  bool isInteractable = true;

  void pointerDown(const PointerEvent&) override { tell(OnButtonDown); }
  void pointerUp(const PointerEvent&) override { tell(OnButtonUp); }
  void pointerExit(const PointerEvent&) override { tell(OnButtonUp); }
  void pointerClick(const PointerEvent&) override {
    if (!isReady()) return;
    restsUntil_ = gameClock().unscaledTime() + ANTI_DOUBLE_CLICK_TIMER;
    if (const auto click = OnButtonClick) click();  // the handler may assign another
  }

 private:
  bool isReady() const { return isInteractable && gameClock().hasReached(restsUntil_, true); }
  void tell(const std::function<void()>& listener) const {
    if (listener && isReady()) listener();
  }

  double restsUntil_ = 0;
};

/// A row that gives way under the finger.
class ClickableRow : public ButtonClickBehaviour {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(bool useTweenOnPress MEMBER useTweenOnPress)

 public:
  bool useTweenOnPress = true;

  void pointerDown(const PointerEvent& event) override {
    ButtonClickBehaviour::pointerDown(event);
    if (useTweenOnPress) TweenHelper::ButtonInteractTween(this, true);
  }
  void pointerUp(const PointerEvent& event) override {
    ButtonClickBehaviour::pointerUp(event);
    if (useTweenOnPress) TweenHelper::ButtonInteractTween(this, false);
  }
  void pointerExit(const PointerEvent& event) override { pointerUp(event); }
};
