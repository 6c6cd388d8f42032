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
  bool isMixed = false;  // other orders have cost or brought something since, and nobody knows how much

  /// Whether the price has been paid since, or anything at all if none is named. Nothing when the balance fits neither.
  std::optional<bool> hasPaid(qint64 price = 0) const {
    const qint64 paid = credits - DataManager::Instance().ZARVO;
    if (paid == 0 && !isMixed) return false;
    return paid > 0 && (price == 0 || paid == price) ? std::optional(true) : std::nullopt;
  }

  /// Whether this was only just made, so that hardly a round or a day can have changed anything since. (An answer that
  /// was lost is asked for again within seconds, unless the device is offline.)
  bool isRecent() const { return std::abs(gameClock().unixTime() - time) < 10; }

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
