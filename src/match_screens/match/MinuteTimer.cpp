#include "match_screens/match/MinuteTimer.h"

void MinuteTimer::follow(MatchPlayback& match) {
  setActive(true);
  match.OnNewMinute.add(*this, [this, &match] { beginMinute(match.currentMinute, match.minuteLength / 1000.0); });
}

void MinuteTimer::beginMinute(int minute, double length) {
  constexpr int shown = 6;
  if (minute_ > 0) {
    const QString given = length_ > 0 ? QStringLiteral(" of %1 s").arg(length_, 0, 'f', 3) : QString();
    told_.prepend(QStringLiteral("%1'  %2 s%3").arg(minute_).arg(running->Seconds(), 0, 'f', 3).arg(given));
  }
  told_ = told_.mid(0, shown);
  minute_ = minute;
  length_ = length;
  past->setText(told_.join("<br>"));
  running->Reset().Play();
}
