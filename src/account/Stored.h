#pragma once

#include "account/PlayerPrefsHelper.h"
#include "platform/Event.h"
#include "platform/device/Preferences.h"

/// Values that the device remembers, used like plain ones: StoredInt SquadSortingOption{"SquadSortingOption", 5};
class StoredInt {
 public:
  explicit StoredInt(const char* key, int otherwise = 0) : key_(key), otherwise_(otherwise) {}
  operator int() const { return preferences().getInt(key_, otherwise_); }
  StoredInt& operator=(int value) { return preferences().setInt(key_, value), *this; }

 private:
  const char* key_;
  int otherwise_;
};

class StoredFloat {
 public:
  explicit StoredFloat(const char* key) : key_(key) {}
  operator double() const { return preferences().getFloat(key_); }
  StoredFloat& operator=(double value) { return preferences().setFloat(key_, value), *this; }

 private:
  const char* key_;
};

class StoredText {
 public:
  explicit StoredText(const char* key) : key_(key) {}
  operator QString() const { return preferences().getText(key_); }
  StoredText& operator=(const QString& value) { return preferences().setText(key_, value), *this; }

 private:
  const char* key_;
};

class StoredBool {
 public:
  explicit StoredBool(const char* key) : key_(key) {}
  operator bool() const { return PlayerPrefsBool::GetBool(key_); }
  StoredBool& operator=(bool value) { return PlayerPrefsBool::SetBool(key_, value), *this; }

 private:
  const char* key_;
};

/// Something that happens once, such as a report: once marked, it stays so until the preferences are wiped. Hints,
/// which the user is shown once, are named by PlayerPrefsEvent.
class StoredOnce {
 public:
  explicit StoredOnce(const char* key) : key_(key) {}
  operator bool() const { return PlayerPrefsBool::GetBool(key_); }
  void mark() { PlayerPrefsBool::SetBool(key_, true); }
  /// Marks it; true the first time, and only then.
  bool isFirst() {
    const bool wasMarked = *this;
    mark();
    return !wasMarked;
  }

 private:
  const char* key_;
};

/// Counts what the user does until he has done it ten times, which is reported.
class StoredMilestone {
 public:
  StoredMilestone(const char* key, const char* event) : count_(key), event_(event) {}
  /// To be called each time. True the tenth time, and only then.
  bool count() {
    if (count_ >= 10) return false;
    count_ = count_ + 1;
    if (count_ < 10) return false;
    onReached().raise(event_);
    return true;
  }

  /// With the name of the event that the attribution service waits for.
  static Event<const QString&>& onReached() {
    static Event<const QString&> event;
    return event;
  }

 private:
  StoredInt count_;
  const char* event_;
};
