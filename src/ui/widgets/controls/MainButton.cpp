#include "ui/widgets/controls/MainButton.h"

#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/UI_Page.h"

namespace {

constexpr auto confirmTimeOut = "confirm time-out";
constexpr auto confirmCooldown = "confirm cooldown";

/// Chosen buttons are white.
QColor colourOf(MainButton::ButtonColors color) {
  using Colors = MainButton::ButtonColors;
  switch (color) {
    case Colors::Black:
    case Colors::Grey:
      return Look::raised();
    case Colors::Blue:
      return Look::plain();
    case Colors::Green:
      return Look::go();
    case Colors::Orange:
    case Colors::Yellow:
      return Look::reward();
    case Colors::Red:
      return Look::danger();
    case Colors::White:
    case Colors::GreenActive:
    case Colors::GreenHighlight:
    case Colors::OrangeActive:
    case Colors::BlueActive:
      break;
  }
  return Look::white();
}

const QMap<QString, MainButton::ButtonColors>& kinds() {
  using enum MainButton::ButtonColors;
  static const QMap<QString, MainButton::ButtonColors> all{
      {"go", Green}, {"reward", Orange}, {"plain", Blue}, {"danger", Red}, {"quiet", Black}};
  return all;
}

/// A sum in cash is short until the user agrees to it.
void writeCash(Label* label, qint64 price, bool isExact) {
  if (!label || !label->text().contains(SpriteHelper::CASH_NOTES)) return;
  const auto written = [price](bool isShort) { return UtilityFunctions::CashToString(double(price), isShort); };
  label->setText(label->text().replace(written(isExact), written(!isExact)));
}

/// A tap beside the button has picked something else to pay for: the user expects another price.
bool isTappedBeside(const MainButton& button) {
  return std::ranges::any_of(pointer().touches(), [&](const Touch& touch) {
    return touch.phase == Touch::Phase::Ended && pointer().itemUnder<MainButton>(touch.position) != &button;
  });
}

}  // namespace

QColor MainButton::color() const { return colourOf(showsConfirmFace_ ? ButtonColors::Orange : buttonColor_); }

QString MainButton::kind() const { return kinds().key(buttonColor_); }

void MainButton::setKind(const QString& kind) {
  if (!kinds().contains(kind)) return qCritical("no button is %s", qPrintable(kind));
  SetButtonColor(kinds()[kind]);
}

void MainButton::SetButtonColor(ButtonColors color) {
  buttonColor_ = color;
  Q_EMIT faceChanged();
}

void MainButton::SetInteractable(bool isInteractable) {
  if (isInteractable_ == isInteractable) return;
  isInteractable_ = isInteractable;
  Q_EMIT interactableChanged();
}

void MainButton::SetBusy(bool isBusy) {
  if (isBusy_ == isBusy) return;
  isBusy_ = isBusy;
  Q_EMIT busyChanged();
}

void MainButton::SetPressed(bool isPressed) {
  if (isPressed_ == isPressed) return;
  isPressed_ = isPressed;
  Q_EMIT pressedChanged();
}

void MainButton::SetLabel(const QString& text) { labelText->setText(text); }

/// The first press agreed to the price that stood there, or to a lower one.
void MainButton::TakePrice(qint64 price) {
  if (std::exchange(price_, price) >= price) return;
  isPressVoid_ = true;
  if (!isTappedBeside(*this)) RestFor(READING_TIME);
  CancelConfirmAnimation(true);
}

void MainButton::SetLabelZarvo(qint64 price, const QString& prefix) {
  TakePrice(price);
  useConfirm = price >= MIN_ZARVO_PRICE_FOR_CONFIRM;
  SetLabelRealMoney(price < 0 ? prefix : prefix + SpriteHelper::CREDIT_PRICE + QString::number(price));
}

void MainButton::SetLabelCash(qint64 price, const QString& prefix) {
  TakePrice(price);
  useConfirm = price >= 0;
  const QString sum = UtilityFunctions::CashToString(double(price), !showsConfirmFace_);
  SetLabelRealMoney(price > 0 ? prefix + SpriteHelper::CASH_NOTES + sum : prefix);
}

void MainButton::SetLabelRealMoney(const QString& text) {
  if (labelTextCurrency) labelTextCurrency->setText(text);
}

void MainButton::pointerDown(const PointerEvent&) {
  if (!isInteractable_ || isBusy_) return;
  const bool isForGood = isFinal || confirmOn_ || (price_ > 0 && !useConfirm);
  hasAgreed_ = hasAgreed_ && pointer().pause() < HIGH_PRICE_PAUSE;
  isPressVoid_ = IsResting() || hasAgreed_ || (isForGood && pointer().isTappingOn());
  if (isPressVoid_) return;
  SetPressed(useTweenOnPress);
  if (playSound) sounds().generalClickOnButtonDown.Play();
}

void MainButton::pointerClick(const PointerEvent&) {
  if (isInteractable_ && !isBusy_ && !isPressVoid_) RunConfirm();
}

void MainButton::RunConfirm() {
  const UI_Page* page = PageManager::IsInstantiated() ? PageManager::Instance().CurrentUI_Page.data() : nullptr;
  if (isAnimating_ || IsResting() || (page && page->SwipeInProgress())) return;
  if (useConfirm && !confirmOn_) return FlipToConfirm();
  hasAgreed_ = confirmOn_ && price_ > 0;
  if (ButtonClick) RunClick();
  if (!confirmOn_) return;

  confirmOn_ = false;
  isAnimating_ = true;
  tweens().cancelCalls(*this, confirmTimeOut);
  tween::after(*this, CONFIRM_COOLDOWN, [this] { FlipBack(); }).named(confirmCooldown);
}

void MainButton::RunClick() {
  if (playSound) sounds().generalClickOnButtonConfirm.Play();
  if (useSubmitCooldown) RestFor(SUBMIT_COOLDOWN);
  const auto click = ButtonClick;  // the handler may assign another
  click();
}

void MainButton::RestFor(double seconds) { restsUntil_ = std::max(restsUntil_, gameClock().unscaledTime() + seconds); }

/// The press that only asks is taken at any time.
bool MainButton::IsResting() const {
  const bool onlyAsks = useConfirm && !confirmOn_;
  return !onlyAsks && !gameClock().hasReached(restsUntil_, true);
}

void MainButton::Flip(std::function<void()> atMidpoint) {
  isAnimating_ = true;
  tween::scaleTo(*buttonGraphics, QPointF(1, 0), 0.1).ease(ease::inQuad).onEnd([this, atMidpoint] {
    atMidpoint();
    tween::scaleTo(*buttonGraphics, 1, 0.2).ease(ease::outQuad).onEnd([this] { isAnimating_ = false; });
  });
}

void MainButton::FlipToConfirm() {
  static QPointer<MainButton> asked;  // there is one question at a time
  if (asked) asked->CancelConfirmAnimation(false);
  asked = this;
  confirmOn_ = true;
  isPressVoid_ = true;  // of another finger that lies there
  if (playSound) sounds().generalConfirmButtonAppears.Play();
  Flip([this] {
    if (OnFlipToConfirm) OnFlipToConfirm();
    textBeforeConfirm_ = labelText->text();
    showsConfirmFace_ = true;
    Q_EMIT faceChanged();
    SetLabel(text("Misc/Buttons/Confirm"));
    writeCash(labelTextCurrency, price_, true);
  });
  tween::after(*this, CONFIRM_TIME_OUT, [this] { CancelConfirmAnimation(false); }).named(confirmTimeOut);
}

void MainButton::FlipBack() {
  Flip([this] {
    if (OnFlipFromConfirm) OnFlipFromConfirm();
    ShowDefaultFace();
  });
}

void MainButton::ShowDefaultFace() {
  if (std::exchange(showsConfirmFace_, false)) {
    SetLabel(textBeforeConfirm_);
    writeCash(labelTextCurrency, price_, false);
  }
  Q_EMIT faceChanged();
}

void MainButton::CancelConfirmAnimation(bool doInstantly) {
  if (!confirmOn_ && !showsConfirmFace_) return;
  tweens().cancelCalls(*this, confirmTimeOut);
  tweens().cancelCalls(*this, confirmCooldown);
  confirmOn_ = false;
  if (!doInstantly) {
    FlipBack();
    if (OnConfirmCancelled) OnConfirmCancelled();
    return;
  }
  isAnimating_ = false;
  tweens().cancel(*buttonGraphics);
  buttonGraphics->setLocalScale(1);
  ShowDefaultFace();
}

void MainButton::onEnable() {
  restsUntil_ = 0;
  isPressVoid_ = false;
  if (price_ > 0) RestFor(READING_TIME);
}

void MainButton::onDisable() { CancelConfirmAnimation(true); }
