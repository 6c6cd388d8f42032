#pragma once

#include <map>

#include "account/PlayerPrefsHelper.h"
#include "core/util/EnumUtils.h"

/// Which events of an enumeration are marked on this device; their names are the keys. Once asked for, an event is
/// answered from here: wiping the preferences shows only at the next start.
template <class Event>
class EventMarks {
 public:
  static bool isMarked(Event event) {
    const auto [entry, isNew] = known_.try_emplace(event, false);
    if (isNew) entry->second = PlayerPrefsBool::GetBool(UtilityFunctions::EnumUtils::NameOf(event));
    return entry->second;
  }

  static void mark(Event event, bool isMarked) {
    known_[event] = isMarked;
    PlayerPrefsBool::SetBool(UtilityFunctions::EnumUtils::NameOf(event), isMarked);
  }

  /// Until the program ends.
  static void markForNow(Event event) { known_[event] = true; }

  /// As at a start.
  static void forget() { known_.clear(); }

 private:
  static inline std::map<Event, bool> known_;
};
