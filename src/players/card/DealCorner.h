#pragma once

#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// The corner of a card's side where the user acts: what it does, what it costs, and for how long.
class DealCorner : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(DealCornerBehaviour)
  WIDGET(MainButton, button)
  WIDGET(Label, price)
  WIDGET(SceneItem, timer)
  WIDGET(Countdown, timeLeft)
  WIDGET(SceneItem, pointer)
  WIDGET(Label, before)  // the price without the offer
  WIDGET(Label, gain)    // without the offer, and with it

 public:
  /// "go", or "danger" for selling.
  void offer(const QString& kind, const QString& term, std::function<void()> onClick);
  void offerNothing() { setActive(false); }
  /// Counts down beside the button; then it is gone, and `onEnd` runs. Not for who has tapped in the last seconds: the
  /// answer says what holds.
  void showTimer(qint64 seconds, const QString& words = {}, std::function<void()> onEnd = {});
  /// In the place of the countdown.
  void say(const QString& words);
  /// For a lesson: a hand points at the button.
  void point(bool isOn) { pointer->setActive(isOn); }

 protected:
  void componentComplete() override;
};
