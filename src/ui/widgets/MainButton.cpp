/*
 * Turns taps into ButtonClick calls, with an optional second tap to confirm and an optional pause
 * after each click. pointerDown gives feedback and notes whether the press began in that pause;
 * pointerClick leads to RunConfirm, which asks, runs the click or ignores the tap. With useConfirm
 * the first tap flips the button to its confirm face and the second runs the click; a time-out or
 * CancelConfirmAnimation leads back. confirmOn_ is set as soon as the flip begins,
 * showsConfirmFace_ only at its midpoint, when the face is swapped.
 */
#include "ui/widgets/MainButton.h"

#include "core/config/ConfigManager.h"
#include "core/util/SpriteHelper.h"
#include "core/util/UtilityFunctions.h"
#include "platform/ItemTween.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/UI_Page.h"
#include "ui/widgets/TweenHelper.h"

namespace {

// Names for the delayed calls, by which CancelConfirmAnimation and RunConfirm can cancel them.
constexpr auto confirmTimeOut = "confirm time-out";
constexpr auto confirmCooldown = "confirm cooldown";
constexpr auto submitCooldown = "submit cooldown";

ButtonFace faceOf(MainButton::ButtonColors color) {
  using Colors = MainButton::ButtonColors;
  const QColor white("#ffffff"), dark("#0b2e33");
  switch (color) {
    case Colors::Black:
      return {"#24474c", "#12292d", "#0a191c", white};
    case Colors::Blue:
      return {"#35b7ee", "#1682c4", "#0c5a8c", white};
    case Colors::Green:
      return {"#74dd4b", "#3aa82c", "#23741d", white};
    case Colors::Grey:
      return {"#93a5a7", "#6a7d80", "#4b5c5f", white};
    case Colors::Orange:
      return {"#ffb833", "#f58a07", "#b45f00", white};
    case Colors::White:
      return {"#ffffff", "#dbe8e8", "#9fb5b6", dark};
    case Colors::Yellow:
      return {"#ffe36b", "#f5bf1d", "#b98a06", dark};
    case Colors::Red:
      return {"#f76b55", "#d4342a", "#95201a", white};
    case Colors::GreenActive:
      return {"#a4f06f", "#57c93c", "#2c8322", dark};
    case Colors::GreenHighlight:
      return {"#b9f98a", "#6fdc4a", "#37962a", dark};
    case Colors::OrangeActive:
      return {"#ffd071", "#ffa526", "#c4700a", dark};
    case Colors::BlueActive:
      return {"#7fd8ff", "#35a9ea", "#176fa6", dark};
  }
  return {};
}

}  // namespace

ButtonFace MainButton::face() const { return faceOf(showsConfirmFace_ ? ButtonColors::Orange : buttonColor_); }

void MainButton::SetButtonColor(ButtonColors color) {
  buttonColor_ = color;
  Q_EMIT faceChanged();
}

void MainButton::SetInteractable(bool isInteractable) {
  if (isInteractable_ == isInteractable) return;
  isInteractable_ = isInteractable;
  Q_EMIT interactableChanged();
}

void MainButton::SetLabel(const QString& text) { labelText->setText(text); }

void MainButton::SetLabelZarvo(qint64 price, const QString& prefix) {
  useConfirm = price >= MIN_ZARVO_PRICE_FOR_CONFIRM;
  // A negative price leaves the prefix alone, while 0 is still written as a price.
  SetLabelRealMoney(price < 0 ? prefix : prefix + SpriteHelper::CREDIT_PRICE + QString::number(price));
}

void MainButton::SetPriceZarvo(qint64 price) {
  // Unlike SetLabelZarvo, this only turns the confirm on: a low price leaves useConfirm as it was.
  if (price >= MIN_ZARVO_PRICE_FOR_CONFIRM) useConfirm = true;
}

void MainButton::SetLabelCash(qint64 price, const QString& prefix) {
  useConfirm = price >= 0;
  SetLabelRealMoney(price > 0 ? prefix + SpriteHelper::CASH_NOTES + UtilityFunctions::CashToString(double(price), true)
                              : prefix);
}

void MainButton::SetLabelRealMoney(const QString& text) {
  if (labelTextCurrency) labelTextCurrency->setText(text);
}

void MainButton::pointerDown(const PointerEvent&) {
  if (!isInteractable_) return;
  // Kept until the next press, so that a tap begun during the cooldown doesn't count even if the
  // finger lifts after it.
  pressedDuringCooldown_ = submitCooldownOn_;
  if (submitCooldownOn_) return;
  if (useTweenOnPress) TweenHelper::ButtonInteractTween(buttonGraphics, true);
  if (playSound) ConfigManager::Instance().soundConfig.generalClickOnButtonDown.Play();
}

void MainButton::release() {
  if (isInteractable_ && useTweenOnPress) TweenHelper::ButtonInteractTween(buttonGraphics, false);
}

void MainButton::pointerClick(const PointerEvent&) {
  if (isInteractable_) RunConfirm();
}

void MainButton::RunConfirm() {
  const UI_Page* page = PageManager::IsInstantiated() ? PageManager::Instance().CurrentUI_Page.data() : nullptr;
  if (isAnimating_ || submitCooldownOn_ || pressedDuringCooldown_ || (page && page->SwipeInProgress())) return;
  if (useConfirm && !confirmOn_) return flipToConfirm();
  if (ButtonClick) runClick();
  // Read again after the click, because the handler may have cancelled the confirm, which has then
  // already reset the face.
  if (!confirmOn_) return;

  confirmOn_ = false;
  // Stays true through the cooldown and the flip back, so taps do nothing until the normal face is
  // fully shown.
  isAnimating_ = true;
  // Left running, the time-out could cut short a confirm that is opened soon afterwards.
  tweens().cancelCalls(*this, confirmTimeOut);
  tween::after(*this, CONFIRM_COOLDOWN, [this] { flipBack(); }).named(confirmCooldown);
}

void MainButton::runClick() {
  if (playSound) ConfigManager::Instance().soundConfig.generalClickOnButtonConfirm.Play();
  if (useSubmitCooldown) {
    submitCooldownOn_ = true;
    tween::after(*this, SUBMIT_COOLDOWN, [this] { submitCooldownOn_ = false; }).named(submitCooldown);
  }
  const auto click = ButtonClick;  // the handler may assign another
  click();
}

// Narrows the graphics to no width in 0.1 seconds, lets atMidpoint change the face while it can't
// be seen, and widens them again in 0.2.
void MainButton::flip(std::function<void()> atMidpoint) {
  isAnimating_ = true;
  tween::scaleTo(*buttonGraphics, QPointF(1, 0), 0.1).ease(ease::inQuad).onEnd([this, atMidpoint] {
    atMidpoint();
    tween::scaleTo(*buttonGraphics, 1, 0.2).ease(ease::outQuad).onEnd([this] { isAnimating_ = false; });
  });
}

void MainButton::flipToConfirm() {
  confirmOn_ = true;
  if (playSound) ConfigManager::Instance().soundConfig.generalConfirmButtonAppears.Play();
  flip([this] {
    if (OnFlipToConfirm) OnFlipToConfirm();
    // Read after OnFlipToConfirm, so a label set by that handler is the one that comes back.
    textBeforeConfirm_ = labelText->text();
    showsConfirmFace_ = true;
    Q_EMIT faceChanged();
    SetLabel(translations().text("Misc/Buttons/Confirm"));
  });
  tween::after(*this, CONFIRM_TIME_OUT, [this] { CancelConfirmAnimation(false); }).named(confirmTimeOut);
}

void MainButton::flipBack() {
  flip([this] {
    if (OnFlipFromConfirm) OnFlipFromConfirm();
    showDefaultFace();
  });
}

void MainButton::showDefaultFace() {
  // If the confirm is cancelled before the midpoint, the label was never replaced and
  // textBeforeConfirm_ may be empty or from an earlier confirm.
  if (showsConfirmFace_) SetLabel(textBeforeConfirm_);
  showsConfirmFace_ = false;
  SetButtonColor(defaultButtonColor_);
}

void MainButton::CancelConfirmAnimation(bool doInstantly) {
  if (!useConfirm || !confirmOn_) return;
  tweens().cancelCalls(*this, confirmTimeOut);
  tweens().cancelCalls(*this, confirmCooldown);
  confirmOn_ = false;
  if (!doInstantly) {
    flipBack();
    if (OnConfirmCancelled) OnConfirmCancelled();
    return;
  }
  isAnimating_ = false;
  tweens().cancel(*buttonGraphics);
  // A flip stopped halfway would leave the graphics narrowed.
  buttonGraphics->setLocalScale(1);
  showDefaultFace();
}

void MainButton::onEnable() {
  submitCooldownOn_ = pressedDuringCooldown_ = false;
  // The colour at this moment is what showDefaultFace returns to; one set later lasts only until
  // then.
  defaultButtonColor_ = buttonColor_;
}

void MainButton::onDisable() { CancelConfirmAnimation(true); }
