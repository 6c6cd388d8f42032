/*
 * Asks the feedback service on the session bus for one short event. The message is sent without
 * waiting for a reply, so the caller goes on at once; without a bus nothing happens.
 */
#include "platform/device/Vibration.h"

#include <QCoreApplication>
#include <QDBusConnection>
#include <QDBusMessage>

void vibrate() {
  if (!QDBusConnection::sessionBus().isConnected()) return;
  QDBusMessage message = QDBusMessage::createMethodCall("org.sigxcpu.Feedback", "/org/sigxcpu/Feedback",
                                                        "org.sigxcpu.Feedback", "TriggerFeedback");
  const QVariantMap silently{{"profile", "quiet"}};  // the game has sounds of its own
  constexpr int once = -1;
  message.setArguments({QCoreApplication::applicationName(), "bell-terminal", silently, once});
  QDBusConnection::sessionBus().send(message);
}
