/*
 * Counts time up from zero and shows what is left of a total. The frame loop calls Count() at each
 * frame, which adds the time gone by, raises the events and writes the label while the countdown
 * runs. What is left is worked out afresh from the total and the time counted, so a new total
 * takes effect in the middle of a run. A countdown starts paused and needs Play(), also after a
 * reset.
 */
#include "ui/widgets/Countdown.h"

#include <cmath>

#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"

namespace {

QString padded(qint64 number, bool hasTwoDigits) {
  return QStringLiteral("%1").arg(number, hasTwoDigits ? 2 : 1, 10, QChar('0'));
}

bool isNewSecond(double before, double now) { return std::floor(now) > std::floor(before); }

}  // namespace

Countdown::Countdown(QQuickItem* parent)
    : Label(parent), splitterDays(translations().text("Misc/Time/days.abbr") + " ") {
  frameLoop().eachFrame(*this, [this] { Count(); });  // also while it is hidden
  frameLoop().wasAway.add(*this, [this](double away) { timeGoneBy_ += away; });
}

Countdown& Countdown::Play() { return isRunning_ = true, *this; }
Countdown& Countdown::Pause() { return isRunning_ = false, *this; }

Countdown& Countdown::Reset() {
  timeGoneBy_ = 0;
  return Pause();
}

Countdown& Countdown::ResetSeconds(double total) { return SetSeconds(total).Reset(); }
Countdown& Countdown::SetSeconds(double total) { return seconds = total, *this; }

Countdown& Countdown::SetSplitterText(const QString& days, const QString& hours, const QString& minutes,
                                      const QString& afterSeconds) {
  splitterDays = days;
  splitterHours = hours;
  splitterMinutes = minutes;
  splitterSeconds = afterSeconds;
  return *this;
}

Countdown& Countdown::SetPreText(const QString& text) { return preText_ = text, *this; }
Countdown& Countdown::SetPostText(const QString& text) { return postText_ = text, *this; }
Countdown& Countdown::SetTextAround(const QString& text) {
  const QStringList around = text.split("[countdown]");
  // Without the placeholder the whole text goes in front and nothing follows.
  return SetPreText(around.first()).SetPostText(around.value(1));
}

void Countdown::Count() {
  if (!isRunning_) return;
  const double before = timeGoneBy_;
  timeGoneBy_ += gameClock().unscaledDeltaTime();  // the server's deadlines don't wait for a stopped game
  // A long frame that passes several seconds raises this once, with the whole time counted.
  if (isNewSecond(before, timeGoneBy_)) OnCountdownUpdate.raise(timeGoneBy_);

  // A handler of the event above may have set a new total, which already counts here.
  const double left = seconds - timeGoneBy_;
  if (showText) Write(left);
  const bool isAtZero = left <= 0;
  const bool hasJustEnded = isAtZero && !hasHitZero_;
  hasHitZero_ = isAtZero;
  if (hasJustEnded) OnCountdownEnd.raise(0);
}

void Countdown::Write(double left) {
  // The other text wins over onZero, and neither gets the text before and after.
  if (overrideTextWhenTimeLessThanValue && left < valueToCheck) return setText(overridingText);
  setText(left <= 0 ? onZero : SecondsToTimeString(left));
}

QString Countdown::SecondsToTimeString(double time) const {
  const auto whole = qint64(std::max(0.0, time));
  const qint64 days = whole / 86400;
  if (days > 0 && showOnlyDays) {
    return preText_ + translations().counted("Misc/Time/Amount of days", "[days]", days) + postText_;
  }

  QString text;
  const auto add = [&](qint64 number, const QString& splitter) {
    // Only a number after a colon gets a leading zero: 5942 seconds give "1:", then "39:" and
    // "02", while an hour of 0 after "2d " stays "0".
    text += padded(number, text.endsWith(':')) + splitter;
  };
  if (days > 0) add(days, splitterDays);
  if (whole >= 3600) add(whole / 3600 % 24, splitterHours);
  add(whole / 60 % 60, splitterMinutes);
  if (!HideSeconds) add(whole % 60, splitterSeconds);
  return preText_ + text + postText_;
}
