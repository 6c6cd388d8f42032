/*
 * Answers which steps are done from the marks on the device, and reports when the milestones are
 * complete. Only MarkEventAsCompleted() looks at the milestones after marking; the methods that
 * mark many events write the marks directly and call no report.
 */
#include "ui/lessons/TutorialProgress.h"

#include <algorithm>
#include <array>

#include "account/EventMarks.h"

namespace {

// TutorialIsComplete() needs every one of these; all other events have no say in it.
constexpr std::array milestones{
    TutorialEvent::SHOP_REWARD_EVENT,   TutorialEvent::YOUTHPULL_EVENT3, TutorialEvent::SPONSORSIGN_EVENT,
    TutorialEvent::TRAINING_CAMP_EVENT, TutorialEvent::FIRST_MATCH_DONE, TutorialEvent::MINIGAME_DRIBBLE,
};

using Marks = EventMarks<TutorialEvent>;

}  // namespace

bool TutorialProgress::IsEventCompleted(TutorialEvent event) { return Marks::isMarked(event); }

void TutorialProgress::MarkEventAsCompleted(TutorialEvent event) {
  Marks::mark(event, true);
  // The mark is set first, so that the last milestone counts itself. The report may be empty, and
  // calling an empty function would throw.
  if (TutorialIsComplete() && OnTutorialEnd()) OnTutorialEnd()();
}

void TutorialProgress::MarkEventForNow(TutorialEvent event) { Marks::markForNow(event); }

void TutorialProgress::MarkEventAsUncompleted(TutorialEvent event) { Marks::mark(event, false); }

void TutorialProgress::MarkALLEventsAsCompleted() {
  // Goes through the enum's own list of keys, so a new event is included without a change here.
  const QMetaEnum events = QMetaEnum::fromType<TutorialEvent>();
  for (int i = 0; i < events.keyCount(); ++i) Marks::mark(TutorialEvent(events.value(i)), true);
}

void TutorialProgress::MarkFirstMatchAsCompleted() {
  using enum TutorialEvent;
  for (const TutorialEvent event :
       {TACTICS_ADD_PLAYER_TO_LINEUP, TACTICS_LONGPRESS_TUTORIAL_A, TACTICS_LONGPRESS_TUTORIAL_B, TACTICS_PRESET_SAVED,
        NEXTMATCH_ARROW, FIRST_MATCH_CHECK, FIRST_MATCH_UNDERWAY_CHECK, FIRST_MATCH_DONE}) {
    Marks::mark(event, true);
  }
}

bool TutorialProgress::TutorialIsComplete() {
  return std::all_of(milestones.begin(), milestones.end(), IsEventCompleted);
}

std::function<void()>& TutorialProgress::OnTutorialEnd() {
  // Created at the first call, so it can be set from anywhere, whatever the order in which other
  // statics start.
  static std::function<void()> report;
  return report;
}
