#pragma once

#include <optional>

#include "account/DataManager.h"
#include "platform/motion/FrameLoop.h"

/// The user's credits as they were when this was made.
struct Purse {
  qint64 credits = DataManager::Instance().ZARVO;
  qint64 time = gameClock().unixTime();
  bool isMixed = false;  // other orders have cost or brought something since, and nobody knows how much

  qint64 age() const { return std::abs(gameClock().unixTime() - time); }  // in seconds

  /// Whether hardly a round or a day can have changed anything since. (An answer that was lost is asked for again
  /// within seconds, unless the device is offline.)
  bool isRecent() const { return age() < 10; }
  bool isUnchanged() const { return !isMixed && credits == DataManager::Instance().ZARVO; }

  /// Whether the price has been paid since. Nothing when the balance can't tell: it fits neither, or credits may have
  /// come as well.
  std::optional<bool> hasPaid(qint64 price) const {
    constexpr qint64 longestOrder = 90;  // seconds: until the server is asked what has become of it
    const qint64 paid = credits - DataManager::Instance().ZARVO;
    if (isUnchanged() && age() < longestOrder) return false;
    return paid > 0 && paid == price ? std::optional(true) : std::nullopt;
  }
};
