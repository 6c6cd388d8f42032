/*
 * Turns a type of reminder and a delay into a complete reminder and leaves keeping and showing it
 * to ReminderScheduler. The type picks an entry of infos, which gives the text, the icon and the
 * landing page. Schedule and CancelSheduledNotification do nothing until InitLocalNotifications
 * has run; CancelAll works before that too.
 */
#include "services/messages/LocalNotificationHelper.h"

#include <QRandomGenerator>
#include <vector>

#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/util/Json.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "services/messages/ReminderScheduler.h"

namespace {

// Stays true for the rest of the run, also after CancelAll.
bool isInitialized = false;

/// What each type says, and the page that it is about.
struct NotificationInfo {
  std::vector<const char*> terms;  // one of them, by chance
  const char* smallIcon;
  PageState landingPage;
};

/// In the order of the types.
const NotificationInfo infos[]{
    {{}, "icon_trophy", PageState::Page_Club},
    {{"Push/sponsor2"}, "icon_trophy", PageState::Page_Club},
    {{"Push/stadium_upgraded"}, "icon_trophy", PageState::Page_Club_Stadium},
    {{"Push/hire_staff"}, "icon_trophy", PageState::Page_Club_Own_Staff},
    {{"Push/reward_coolreward"}, "icon_gift", PageState::Page_ManagerHub},
    {{"Push/reward_loginclaim"}, "icon_gift", PageState::Page_ManagerHub},
    {{"Push/reward_player"}, "icon_gift", PageState::Page_ManagerHub},
    {{"Push/youth_reminder1", "Push/youth_reminder2", "Push/youth2", "Push/youth3"},
     "icon_trophy",
     PageState::Page_Youth},
};

QString textOf(const NotificationInfo& info) {
  // There must be a term to draw from: bounded(n) gives 0 to n - 1, so the four youth terms have
  // the indexes 0 to 3.
  if (info.terms.empty()) return "This is a debug message. It works!";
  return text(info.terms[QRandomGenerator::global()->bounded(int(info.terms.size()))]);
}

}  // namespace

void LocalNotificationHelper::InitLocalNotifications() {
  isInitialized = true;
  ReminderScheduler::Instance();  // its constructor shows the reminders that came due while the program didn't run
}

void LocalNotificationHelper::Schedule(NotificationType type, qint64 timerInSeconds, int notificationId) {
  if (!isInitialized) return;
  // The number of the type is the index: YOUTH_PULL_READY is 7 and takes the eighth entry. A new
  // type needs its entry at the same place.
  const NotificationInfo& info = infos[int(type)];
  const Json intent{{"landingPageState", int(info.landingPage)}, {"pageOptionsKey", ""}, {"pageOptionsValue", ""}};
  // The text is chosen here and stored as it is. due goes by the game clock, the same one that the
  // scheduler compares it with, so a timer of 0 or less is due at the next check.
  ReminderScheduler::Instance().schedule({.id = notificationId,
                                          .due = gameClock().utcNow().addSecs(timerInSeconds),
                                          .title = Config::GAME_NAME,
                                          .text = textOf(info),
                                          .icon = info.smallIcon,
                                          .color = Qt::magenta,
                                          .intentData = QString::fromStdString(intent.dump())});
}

void LocalNotificationHelper::CancelSheduledNotification(int id) {
  if (isInitialized) ReminderScheduler::Instance().cancel(id);
}

// Reminders that an earlier run left in the file go as well, even before the first login.
void LocalNotificationHelper::CancelAll() { ReminderScheduler::Instance().cancelAll(); }
