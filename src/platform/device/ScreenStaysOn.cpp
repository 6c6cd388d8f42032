#include "platform/device/ScreenStaysOn.h"

#include <QCoreApplication>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>

namespace {

int askers = 0;
uint ticket = 0;  // with which the desktop lets the screen sleep again; 0 for none

QDBusPendingCall ask(const char* what, const QVariantList& arguments) {
  QDBusMessage message = QDBusMessage::createMethodCall("org.freedesktop.ScreenSaver", "/org/freedesktop/ScreenSaver",
                                                        "org.freedesktop.ScreenSaver", what);
  message.setArguments(arguments);
  return QDBusConnection::sessionBus().asyncCall(message);
}

void letSleep() {
  if (ticket != 0) ask("UnInhibit", {std::exchange(ticket, 0)});
}

void keepOn() {
  if (!QDBusConnection::sessionBus().isConnected()) return;
  auto* answer = new QDBusPendingCallWatcher(ask("Inhibit", {QCoreApplication::applicationName(), "a match"}),
                                             QCoreApplication::instance());
  QObject::connect(answer, &QDBusPendingCallWatcher::finished, [answer] {
    answer->deleteLater();
    const QDBusPendingReply<uint> given = *answer;
    if (!given.isValid()) return;
    letSleep();
    ticket = given;
    if (askers == 0) letSleep();  // the match was left meanwhile
  });
}

}  // namespace

ScreenStaysOn::ScreenStaysOn() {
  if (askers++ == 0) keepOn();
}

ScreenStaysOn::~ScreenStaysOn() {
  if (--askers == 0) letSleep();
}

bool ScreenStaysOn::isAsked() { return askers > 0; }
