/*
 * Keeps yes-or-no values in the preferences as 1 and 0, and on top of that remembers which events
 * are complete. An event is read from the preferences once and then answered from memory; marking
 * it writes to both.
 */
#include "core/account/PlayerPrefsHelper.h"

#include <QMetaEnum>
#include <map>

#include "platform/Preferences.h"

void PlayerPrefsBool::SetBool(const QString& name, bool value) { preferences().setInt(name, value ? 1 : 0); }

bool PlayerPrefsBool::GetBool(const QString& name, bool defaultValue) {
  // A stored number other than 1 counts as false; the default serves only for a name that was
  // never stored.
  return preferences().has(name) ? preferences().getInt(name) == 1 : defaultValue;
}

namespace {

/// Once asked for, an event is answered from here: wiping the preferences shows only at the next start.
std::map<PlayerPrefsEvent, bool>& known() {
  static std::map<PlayerPrefsEvent, bool> events;
  return events;
}

// The enumerator's own name is the key in the preferences, so renaming one loses what players have
// stored under it.
QString nameOf(PlayerPrefsEvent event) { return QMetaEnum::fromType<PlayerPrefsEvent>().valueToKey(int(event)); }

void mark(PlayerPrefsEvent event, bool isComplete) {
  known()[event] = isComplete;
  PlayerPrefsBool::SetBool(nameOf(event), isComplete);
}

}  // namespace

bool PlayerPrefsHelper::IsComplete(PlayerPrefsEvent event) {
  // One lookup both finds and adds. The false is only a placeholder, replaced at once by the
  // stored value when the entry is new.
  const auto [entry, isNew] = known().try_emplace(event, false);
  if (isNew) entry->second = PlayerPrefsBool::GetBool(nameOf(event));
  return entry->second;
}

void PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent event) { mark(event, true); }
void PlayerPrefsHelper::MarkAsIncomplete(PlayerPrefsEvent event) { mark(event, false); }
