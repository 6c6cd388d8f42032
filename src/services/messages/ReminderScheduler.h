#pragma once

#include <QColor>
#include <QDateTime>
#include <QString>

#include "platform/Event.h"
#include "platform/device/Preferences.h"

/// The device's own reminders: what is scheduled is shown at its time. They lie in a file and are shown through the
/// desktop; what came due while the program did not run is shown at its next start.
class ReminderScheduler {
 public:
  struct Reminder {
    int id = 0;  // 0 for one that is never cancelled
    QDateTime due;
    QString title;
    QString text;
    QString icon;
    QColor color;
    QString intentData;  // what the device hands back with a tap
  };

  static ReminderScheduler& Instance();
  /// For tests: as if the program had been started again.
  static void restart();

  /// Replaces a reminder with the same id.
  void schedule(const Reminder& reminder);
  void cancel(int id);
  void cancelAll();

  /// Title and text.
  Event<const QString&, const QString&> OnShown;

 private:
  ReminderScheduler();

  void showDue();

  Owner owner_;
  Preferences waiting_;
};
