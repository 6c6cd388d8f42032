#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>

#include "platform/items/Label.h"
#include "platform/motion/Tween.h"
#include "platform/scene/Look.h"
#include "platform/scene/Pointer.h"

/// The given colours of buttons. Templates say instead what a button is for: see MainButton::kind.
namespace ButtonColor {
Q_NAMESPACE
QML_ELEMENT

enum class ButtonColors {
  Black,
  Blue,
  Green,
  Grey,
  Orange,
  White,
  Yellow,
  Red,
  GreenActive,
  GreenHighlight,
  OrangeActive,
  BlueActive
};
Q_ENUM_NS(ButtonColors)
}  // namespace ButtonColor

/// The button of the whole client. It gives way under the finger, can ask for a second press before it acts, rests a
/// moment after each click so that nothing happens twice, and shows prices.
class MainButton : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(MainButtonBehaviour)
  WIDGET(SceneItem, buttonGraphics)
  WIDGET(Label, labelText)
  Q_PROPERTY(Label* labelTextCurrency MEMBER labelTextCurrency)  // only where there is a price
  Q_PROPERTY(ButtonColor::ButtonColors buttonColor READ ButtonColor WRITE SetButtonColor NOTIFY faceChanged)
  Q_PROPERTY(QString kind READ kind WRITE setKind NOTIFY faceChanged)
  Q_PROPERTY(QColor color READ color NOTIFY faceChanged)
  Q_PROPERTY(QColor ink READ ink NOTIFY faceChanged)
  Q_PROPERTY(bool asksAgain READ asksAgain NOTIFY faceChanged)
  Q_PROPERTY(bool isPressed READ isPressed NOTIFY pressedChanged)
  Q_PROPERTY(bool isBusy READ isBusy WRITE SetBusy NOTIFY busyChanged)
  Q_PROPERTY(bool isInteractable READ IsInteractable WRITE SetInteractable NOTIFY interactableChanged)
  Q_PROPERTY(bool useConfirm MEMBER useConfirm)
  Q_PROPERTY(bool isFinal MEMBER isFinal)
  Q_PROPERTY(bool useTweenOnPress MEMBER useTweenOnPress)
  Q_PROPERTY(bool useSubmitCooldown MEMBER useSubmitCooldown)
  Q_PROPERTY(bool playSound MEMBER playSound)

 public:
  using ButtonColors = ButtonColor::ButtonColors;

  static constexpr double CONFIRM_TIME_OUT = 15;   // seconds
  static constexpr double CONFIRM_COOLDOWN = 1;    // seconds
  static constexpr double SUBMIT_COOLDOWN = 0.25;  // seconds
  static constexpr double READING_TIME = 0.5;      // seconds until he has seen a new price
  static constexpr double HIGH_PRICE_PAUSE = 0.6;  // seconds without a tap before he can pay one again
  static constexpr int MIN_ZARVO_PRICE_FOR_CONFIRM = 100;

  /// What the button does. A screen assigns it; a button without one does nothing.
  std::function<void()> ButtonClick;
  std::function<void()> OnConfirmCancelled;
  std::function<void()> OnFlipToConfirm;
  std::function<void()> OnFlipFromConfirm;

  bool IsInteractable() const { return isInteractable_; }
  void SetInteractable(bool isInteractable);

  ButtonColors ButtonColor() const { return buttonColor_; }
  void SetButtonColor(ButtonColors color);
  /// What the button is for. "go" is the one thing to do next, "reward" claims, "danger" sells or quits, "quiet" leads
  /// aside, and "plain" is every other. Each stands for one of the given colours.
  QString kind() const;
  void setKind(const QString& kind);
  /// What is drawn now: the colour of the kind, or that of a reward while the button asks for the second press.
  QColor color() const;
  QColor ink() const { return Look::inkOn(color()); }
  /// Whether it shows that it waits for the second press.
  bool asksAgain() const { return showsConfirmFace_; }

  /// While the server works on what the button asked for, it takes no further press.
  bool isBusy() const { return isBusy_; }
  void SetBusy(bool isBusy);
  bool isPressed() const { return isPressed_; }

  void SetLabel(const QString& text);
  /// Prices in premium currency: from 100 up they need the second press. A negative price shows the prefix alone.
  void SetLabelZarvo(qint64 price, const QString& prefix = {});
  /// Prices in cash always need the second press.
  void SetLabelCash(qint64 price, const QString& prefix = {});
  void SetLabelRealMoney(const QString& text);

  void RunConfirm();
  void CancelConfirmAnimation(bool doInstantly);

  bool useConfirm = false;
  /// What it does can't be taken back, as when he pays or confirms: who taps there on and on hasn't read it yet.
  bool isFinal = false;
  bool useTweenOnPress = true;
  bool useSubmitCooldown = true;
  bool playSound = true;

  void pointerDown(const PointerEvent&) override;
  void pointerUp(const PointerEvent&) override { SetPressed(false); }
  void pointerExit(const PointerEvent&) override { SetPressed(false); }
  void pointerClick(const PointerEvent&) override;

 Q_SIGNALS:
  void faceChanged();
  void interactableChanged();
  void pressedChanged();
  void busyChanged();

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void SetPressed(bool isPressed);
  void TakePrice(qint64 price);
  void RunClick();
  /// Takes no press meanwhile.
  void RestFor(double seconds);
  bool IsResting() const;
  void FlipToConfirm();
  void FlipBack();
  void ShowDefaultFace();
  /// Squeezes the plate flat, changes it, and lets it spring back.
  void Flip(std::function<void()> atMidpoint);

  Label* labelTextCurrency = nullptr;
  qint64 price_ = 0;
  bool isInteractable_ = true;
  bool isBusy_ = false;
  bool isPressed_ = false;
  ButtonColors buttonColor_ = ButtonColors::Green;
  QString textBeforeConfirm_;
  bool showsConfirmFace_ = false;
  bool confirmOn_ = false;
  bool hasAgreed_ = false;  // to a price, and taps on since
  bool isAnimating_ = false;
  double restsUntil_ = 0;
  bool isPressVoid_ = false;  // the finger has come down too soon, or for something else
};
