#include "match_screens/match/MinuteTimer.h"

void MinuteTimer::Follow(MatchPlayback& match) {
  setActive(true);
  match.OnNewMinute.add(*this, [this, &match] { BeginMinute(match.currentMinute); });
}

void MinuteTimer::BeginMinute(int minute) {
  constexpr int shown = 6;
  if (minute_ > 0) told_.prepend(QStringLiteral("%1'  %2 s").arg(minute_).arg(running->seconds(), 0, 'f', 3));
  told_ = told_.mid(0, shown);
  minute_ = minute;
  past->setText(told_.join("<br>"));
  running->Reset().Play();
}
