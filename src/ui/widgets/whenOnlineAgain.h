#pragma once

#include "core/net/APICallManager.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"

/// Whether a request has failed because the device is offline.
inline bool isOffline(const QString& reason) { return reason == text("Game/Error/This game requires connection"); }

/// Looks every few seconds whether the line is back, and calls each time it is. Ends with the owner's calls of that
/// name.
inline void whenOnlineAgain(const Owner& owner, std::function<void()> call, const std::string& name = {}) {
  constexpr double pause = 5;  // seconds
  const auto answer = [call](bool isOnline) {
    if (isOnline) call();
  };
  const auto look = [&owner, answer] { APICallManager::Instance().CheckInternetConnection({owner, answer}); };
  tween::every(owner, pause, pause, look, name);
}
