/*
 * Stores booleans as 1 or 0 and answers questions about events through EventMarks, which remembers
 * each answer in memory and writes marks through to the preferences.
 */
#include "account/PlayerPrefsHelper.h"

#include "account/EventMarks.h"
#include "platform/device/Preferences.h"

void PlayerPrefsBool::SetBool(const QString& name, bool value) { preferences().setInt(name, value ? 1 : 0); }

bool PlayerPrefsBool::GetBool(const QString& name, bool defaultValue) {
  // The default counts only for an absent key: a stored 2 is false even with a default of true.
  return preferences().has(name) ? preferences().getInt(name) == 1 : defaultValue;
}

using Marks = EventMarks<PlayerPrefsEvent>;

bool PlayerPrefsHelper::IsComplete(PlayerPrefsEvent event) { return Marks::isMarked(event); }
void PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent event) { Marks::mark(event, true); }
bool PlayerPrefsHelper::IsFirstTime(PlayerPrefsEvent event) {
  if (IsComplete(event)) return false;
  MarkAsComplete(event);
  return true;
}
void PlayerPrefsHelper::MarkAsIncomplete(PlayerPrefsEvent event) { Marks::mark(event, false); }
