/*
 * Adds each frame's game time to a total while running and writes it as the label's text;
 * startFromSeconds_ takes effect only in Reset, which also stops the count until Play.
 */
#include "ui/widgets/Countup.h"

#include "platform/motion/FrameLoop.h"

Countup::Countup(QQuickItem* parent) : Label(parent) {
  frameLoop().eachFrame(*this, [this] { Count(); });
}

Countup& Countup::Reset() {
  timeGoneBy_ = startFromSeconds_;
  isRunning_ = false;
  Write();
  return *this;
}

void Countup::Count() {
  if (!isRunning_) return;
  timeGoneBy_ += gameClock().deltaTime();
  Write();
}

void Countup::Write() {
  const auto twoDigits = [](qint64 number) { return QStringLiteral("%1").arg(number, 2, 10, QChar('0')); };
  const auto whole = qint64(timeGoneBy_);
  // Hours have no place of their own: 3725 seconds read "62:05".
  const QString minutes = whole < 60 ? QString() : twoDigits(whole / 60) + ':';
  setText(minutes + twoDigits(whole % 60));
}
