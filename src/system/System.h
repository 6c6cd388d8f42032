#pragma once

#include <QString>

/// What each kind of device does in a way of its own. One that can't does nothing.
namespace System {

/// A phone: the game has its whole screen, and gives way to a call.
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
constexpr bool isHandheld = true;
#else
constexpr bool isHandheld = false;
#endif

void keepScreenOn(bool isOn);
/// Under which the device's store has the game; empty where a store doesn't go by it.
QString appId();
/// Trembles for a moment.
void vibrate();
/// Shows a message beside those of other programs.
void notify(const QString& title, const QString& text, const QString& iconFile);

}  // namespace System
