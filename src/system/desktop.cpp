// Through the services that Linux desktops share.

#include <QCoreApplication>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>

#include "system/System.h"

namespace {

bool isThere() { return QDBusConnection::sessionBus().isConnected(); }

// The path follows from the name, as org.freedesktop.Notifications gives
// /org/freedesktop/Notifications, and the name serves as the interface too. The call doesn't wait
// for its answer.
QDBusPendingCall ask(const QString& service, const char* what, const QVariantList& arguments) {
  const QString path = "/" + QString(service).replace('.', '/');
  QDBusMessage message = QDBusMessage::createMethodCall(service, path, service, what);
  message.setArguments(arguments);
  return QDBusConnection::sessionBus().asyncCall(message);
}

const QString screen = QStringLiteral("org.freedesktop.ScreenSaver");
// What was asked for last. The ticket comes later, so the answer is checked against this.
bool isKeptOn = false;
uint ticket = 0;  // with which the desktop lets the screen sleep again; 0 for none

void letSleep() {
  // The ticket is cleared as it is given back, so a second call does nothing.
  if (ticket != 0) ask(screen, "UnInhibit", {std::exchange(ticket, 0)});
}

}  // namespace

void System::keepScreenOn(bool isOn) {
  isKeptOn = isOn;
  if (!isOn) return letSleep();
  if (!isThere()) return;
  auto* answer = new QDBusPendingCallWatcher(ask(screen, "Inhibit", {QCoreApplication::applicationName(), "a match"}),
                                             QCoreApplication::instance());
  QObject::connect(answer, &QDBusPendingCallWatcher::finished, [answer] {
    answer->deleteLater();
    const QDBusPendingReply<uint> given = *answer;
    if (!given.isValid()) return;
    // A ticket from an earlier request goes back first. Overwritten, it could no longer be
    // returned, and the desktop would keep the screen on for it.
    letSleep();
    ticket = given;
    if (!isKeptOn) letSleep();  // the match was left meanwhile
  });
}

QString System::appId() { return {}; }

void System::vibrate() {
  if (!isThere()) return;
  const QVariantMap silently{{"profile", "quiet"}};  // the game has sounds of its own
  constexpr int once = -1;
  ask("org.sigxcpu.Feedback", "TriggerFeedback",
      {QCoreApplication::applicationName(), "bell-terminal", silently, once});
}

void System::notify(const QString& title, const QString& text, const QString& iconFile) {
  if (!isThere()) return;
  // 0 replaces no earlier message, and -1 leaves the time it stays to the desktop. The text is
  // escaped because desktops may read markup in it.
  ask("org.freedesktop.Notifications", "Notify",
      {QCoreApplication::applicationName(), 0u, iconFile, title, text.toHtmlEscaped(), QStringList(), QVariantMap(),
       -1});
}
