/*
 * Runs the corner with the deal button: an offer wipes what the last one left there, and the
 * caller then adds a price, a countdown or a message.
 */
#include "players/card/DealCorner.h"

#include "platform/Translations.h"
#include "ui/effects/Shaking.h"

void DealCorner::componentComplete() {
  SceneItem::componentComplete();
  timer->setActive(false);
  point(false);
}

void DealCorner::offer(const QString& kind, const QString& term, std::function<void()> onClick) {
  setActive(true);
  timer->setActive(false);
  for (Label* label : {before, gain}) label->setText({});
  ZarvoHelper::StopShaking(*price);
  button->SetBusy(false);
  button->SetInteractable(true);
  button->CancelConfirmAnimation(true);
  button->setKind(kind);
  button->SetLabel(text(term));
  button->SetLabelRealMoney({});
  button->useConfirm = kind == "danger";
  button->ButtonClick = std::move(onClick);
}

void DealCorner::showTimer(qint64 seconds, const QString& words, std::function<void()> onEnd) {
  // With 0 or fewer seconds the timer stays hidden.
  timer->setActive(seconds > 0);
  timeLeft->OnCountdownEnd.set(*this, [this, onEnd](double) {
    timer->setActive(false);
    if (onEnd && !button->isBusy()) onEnd();
  });
  timeLeft->SetTextAround(words).ResetSeconds(double(seconds)).Play();
}

void DealCorner::say(const QString& words) {
  // The end of a countdown hides the timer before `onEnd` runs, so a message set from there has to
  // show it again.
  timer->setActive(true);
  timeLeft->Reset().setText(words);
}
