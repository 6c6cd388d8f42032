/*
 * Counts down frame by frame and shows either the clock or the button.
 */
#include "match_screens/next_match/TimerMatches.h"

#include "core/util/DateAndTimeHelper.h"
#include "platform/motion/FrameLoop.h"

TimerMatches::TimerMatches(QQuickItem* parent) : SceneItem(parent) {
  eachFrame([this] { count(); });
}

void TimerMatches::count() {
  // The value goes on falling below zero, which still counts as ended.
  timeLeftBeforeMatch -= gameClock().deltaTime();
  const bool isRunning = timeLeftBeforeMatch > 0;
  timerObject->setActive(isRunning);
  timerButtonObject->setActive(!isRunning);
  if (isRunning) timeLeftText->setText(DateAndTimeHelper::SecondsToHours(qint64(timeLeftBeforeMatch)));
}
