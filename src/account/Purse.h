#pragma once

#include <optional>

#include "account/DataManager.h"
#include "core/util/Json.h"
#include "platform/motion/FrameLoop.h"

/// The user's money as it was when this was made.
struct Purse {
  qint64 cash = DataManager::Instance().CASH;
  qint64 credits = DataManager::Instance().ZARVO;
  qint64 time = gameClock().unixTime();

  /// Whether credits have gone since. Nothing when there are more than before: then both is possible.
  std::optional<bool> hasPaid() const {
    const qint64 left = DataManager::Instance().ZARVO;
    return left > credits ? std::nullopt : std::optional(left < credits);
  }

  /// Whether this was only just made, so that no round and no day can have changed anything since. (An answer that was
  /// lost is asked for again within seconds, unless the device is offline.)
  bool isRecent() const { return std::abs(gameClock().unixTime() - time) < 60; }

  /// What an order has brought when its answer was lost: the money that has come since, in the form of the server's
  /// rewards. After a while the club's own income is in it, too, so that nothing can be said any more.
  Json gains() const {
    const Purse now;
    Json rewards = Json::array();
    if (!isRecent()) return rewards;
    if (now.cash > cash) rewards.push_back({{"type", "cash"}, {"amount", now.cash - cash}});
    if (now.credits > credits) rewards.push_back({{"type", "credits"}, {"amount", now.credits - credits}});
    return rewards;
  }
};
