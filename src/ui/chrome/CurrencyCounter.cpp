/*
 * Shows an amount of currency, at once or by counting to it after a short delay with a pop of the
 * label.
 */
#include "ui/chrome/CurrencyCounter.h"

#include <cmath>

#include "core/util/Numbers.h"
#include "platform/motion/ItemTween.h"

void CurrencyCounter::write(double amount) {
  constexpr double widest = 1e6;  // written out it would be cut
  labelText->setText(isAbbreviated_ || amount >= widest ? UtilityFunctions::CashToString(amount, true)
                                                        : UtilityFunctions::FormatNumber(std::trunc(amount)));
}

void CurrencyCounter::show(qint64 amount) {
  // A count still running would write over the new amount, and a stopped pop could leave the label
  // at a wrong size.
  tweens().cancel(*this);
  tweens().cancel(*labelText);
  labelText->setLocalScale(1);
  displayed_ = amount;
  write(double(amount));
}

void CurrencyCounter::countTo(qint64 amount) {
  tweens().cancel(*this);
  tween::value(*this, double(displayed_), double(amount), CURRENCY_ANIMATION_SPEED, [this](double now) { write(now); })
      .delay(CURRENCY_ANIMATION_DELAY)
      .ease(ease::outQuad)
      .onStart([this] {
        labelText->setLocalScale(popScale_);
        tween::scaleTo(*labelText, 1, 0.2).ease(ease::outBounce);
      })
      .onEnd([this, amount] { write(double(amount)); });
  // Set before the delay is over, so the next count starts from this target, not from the number
  // in sight.
  displayed_ = amount;
}
