/*
 * Chooses what the staff says after a training and tells the report page how far the manager has
 * come. The lessons stand in a table, and afterTraining takes the first one that is not done and
 * fits, so a training brings one at most. The other functions read the same tutorial events and
 * change nothing.
 */
#include "training/report/reportLessons.h"

#include "account/DataManager.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/sayOnce.h"

namespace {

using enum TutorialEvent;

struct Lesson {
  TutorialEvent event;
  int speaker;
  const char *term, *answer;
};
// The order of the entries is the order of telling.
constexpr std::array lessons{
    Lesson{TRAINING_REPORT_EVENT, StaffMembers::ASSISTANT_MANAGER,
           "Staff/Staff_modals/The younger the faster development", "Misc/Buttons/Okay"},
    Lesson{TRAINING_REPORT_EVENT_TWO, StaffMembers::ASSISTANT_MANAGER, "Staff/Staff_modals/2nd_training",
           "Misc/Buttons/Got It"},
    Lesson{TRAINING_REPORT_EVENT_THREE, StaffMembers::ASSISTANT_MANAGER, "Staff/Staff_modals/3rd_training",
           "Misc/Buttons/Got It"},
    Lesson{TRAINING_CAMP_EVENT, StaffMembers::SPORTING_DIRECTOR, "Staff/Staff_modals/first_camp",
           "Misc/Buttons/Got It"},
};

}  // namespace

bool ReportLessons::isFirst() { return !isDone(TRAINING_REPORT_EVENT); }

void ReportLessons::afterTraining(bool isFromCamp) {
  // After a camp with only the first lesson done, the second is told; the camp's own lesson waits
  // until all three before it are done.
  const auto next = std::ranges::find_if(lessons, [isFromCamp](const Lesson& lesson) {
    return !isDone(lesson.event) && (isFromCamp || lesson.event != TRAINING_CAMP_EVENT);
  });
  if (next != lessons.end()) {
    sayOnce(next->event, next->speaker, text(next->term), next->answer, [event = next->event] {
      if (event == TRAINING_REPORT_EVENT) Orvane_DeltaDNA::SendTutEvent("tut_training");
    });
  }
  // The arrow is independent of the lessons and is tried even when none was left to tell.
  if (!isFirstTime(TRAINING_REPORT_ARROW)) return;
  topBar().ActivateTutorialArrow();
}

bool ReportLessons::isExpert() {
  constexpr qint64 daysToLearn = 5;
  // Exactly 5 days are not yet enough.
  return isDone(MINIGAME_EASYSCORE3) ||
         DateAndTimeHelper::DaysLapsedSinceDate(DataManager::Instance().CREATED_DATE, false) > daysToLearn;
}

bool ReportLessons::areDone(bool isFromCamp) {
  return isExpert() && isDone(TRAINING_REPORT_EVENT_THREE) && (!isFromCamp || isDone(TRAINING_CAMP_EVENT));
}
