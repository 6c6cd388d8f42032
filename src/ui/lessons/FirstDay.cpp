/*
 * Two marks hold the state: the day is on once begin() has set the first and until end() sets the
 * second, after which begin() alone can't turn it on again.
 */
#include "ui/lessons/FirstDay.h"

#include "account/DataManager.h"
#include "ui/lessons/TutorialProgress.h"

using enum TutorialEvent;

bool FirstDay::isOn() { return isDone(RETENTION_DAY1_ISON) && !isDone(RETENTION_DAY1_ISDONE); }

void FirstDay::begin() { markDone(RETENTION_DAY1_ISON); }

void FirstDay::end() {
  DataManager::Instance().User.hasGottenRetentionRewards = true;
  markDone(RETENTION_DAY1_ISDONE);
}
