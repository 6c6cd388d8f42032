#pragma once

#include "platform/Event.h"
#include "platform/Preferences.h"
#include "services/messages/ReminderScheduler.h"

/// Keeps the reminders in a file and shows them through the desktop. What came due while the program did not run is
/// shown at its next start.
class PracticeReminders : public ReminderScheduler {
 public:
  static PracticeReminders& Instance();
  /// What the end of the program does to it.
  static void restart();

  void schedule(const Reminder& reminder) override;
  void cancel(int id) override;

  /// Title and text.
  Event<const QString&, const QString&> OnShown;

 private:
  PracticeReminders();

  void showDue();

  Owner owner_;
  Preferences waiting_;
};
