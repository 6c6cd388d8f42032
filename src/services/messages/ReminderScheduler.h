#pragma once

#include <QColor>
#include <QDateTime>
#include <QString>

/// The device's own reminders: what is scheduled is shown at its time, whether the game runs or not.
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

  virtual ~ReminderScheduler() = default;

  /// One with the same id takes the place of the former.
  virtual void schedule(const Reminder& reminder) = 0;
  virtual void cancel(int id) = 0;
};

ReminderScheduler& reminderScheduler();
