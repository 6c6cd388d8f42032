/*
 * Remembers which tutorial events are completed, in a map for the running program and in the
 * player prefs under each event's enum key. Writes go through mark, which updates both places, so
 * the map doesn't fall behind what was stored. The tutorial counts as complete once the milestones
 * are, whatever the other events say.
 */
#include "ui/widgets/TutorialProgress.h"

#include <QMetaEnum>
#include <algorithm>
#include <array>
#include <map>

#include "core/account/PlayerPrefsHelper.h"

namespace {

constexpr std::array milestones{
    TutorialEvent::SHOP_REWARD_EVENT,   TutorialEvent::YOUTHPULL_EVENT3, TutorialEvent::SPONSORSIGN_EVENT,
    TutorialEvent::TRAINING_CAMP_EVENT, TutorialEvent::FIRST_MATCH_DONE, TutorialEvent::MINIGAME_DRIBBLE,
};

std::map<TutorialEvent, bool>& known() {
  static std::map<TutorialEvent, bool> events;
  return events;
}

QString nameOf(TutorialEvent event) { return QMetaEnum::fromType<TutorialEvent>().valueToKey(int(event)); }

void mark(TutorialEvent event, bool isCompleted) {
  known()[event] = isCompleted;
  PlayerPrefsBool::SetBool(nameOf(event), isCompleted);
}

}  // namespace

bool TutorialProgress::IsEventCompleted(TutorialEvent event) {
  // Only an event that is new to the map is read from the prefs; later questions about it are
  // answered from the map.
  const auto [entry, isNew] = known().try_emplace(event, false);
  if (isNew) entry->second = PlayerPrefsBool::GetBool(nameOf(event));
  return entry->second;
}

void TutorialProgress::MarkEventAsCompleted(TutorialEvent event) {
  mark(event, true);
  // This runs on each marking that finds the milestones done, not just on the one that completes
  // them, so the callback has to bear being called again.
  if (TutorialIsComplete() && OnTutorialEnd()) OnTutorialEnd()();
}

void TutorialProgress::MarkEventAsUncompleted(TutorialEvent event) { mark(event, false); }

void TutorialProgress::MarkALLEventsAsCompleted() {
  const QMetaEnum events = QMetaEnum::fromType<TutorialEvent>();
  // Calling mark directly means that OnTutorialEnd is not reported from here.
  for (int i = 0; i < events.keyCount(); ++i) mark(TutorialEvent(events.value(i)), true);
}

bool TutorialProgress::TutorialIsComplete() {
  return std::all_of(milestones.begin(), milestones.end(), IsEventCompleted);
}

std::function<void()>& TutorialProgress::OnTutorialEnd() {
  static std::function<void()> report;
  return report;
}
