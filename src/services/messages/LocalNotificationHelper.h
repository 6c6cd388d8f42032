#pragma once

#include <QtGlobal>

/// Reminds the user, outside of the game, of what the server has timed: a contract has ended, a gift is ready.
class LocalNotificationHelper {
 public:
  enum class NotificationType {
    DEBUG,
    SPONSOR_EXPIRED,
    STADIUM_UPGRADE_DONE,
    STAFF_READY_TO_HIRE,
    DAY_2_GIFT_READY,
    DAY_3_GIFT_READY,
    DAY_4_GIFT_READY,
    YOUTH_PULL_READY
  };

  /// Reminders are taken from the first login on.
  static void InitLocalNotifications();

  /// With an id above 0 it can be cancelled, and takes the place of an earlier one.
  static void Schedule(NotificationType type, qint64 timerInSeconds, int notificationId = 0);
  static void CancelSheduledNotification(int id);
  /// For a change of the account or the club.
  static void CancelAll();
};
