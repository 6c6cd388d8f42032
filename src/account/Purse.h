#pragma once

#include "account/DataManager.h"
#include "core/util/Json.h"

/// The user's money as it was when this was made.
struct Purse {
  qint64 cash = DataManager::Instance().CASH;
  qint64 credits = DataManager::Instance().ZARVO;

  /// Whether credits have gone since.
  bool hasPaid() const { return DataManager::Instance().ZARVO < credits; }

  /// The money that has come since, in the form of the server's rewards: what an order has brought when its answer was
  /// lost.
  Json gains() const {
    const Purse now;
    Json rewards = Json::array();
    if (now.cash > cash) rewards.push_back({{"type", "cash"}, {"amount", now.cash - cash}});
    if (now.credits > credits) rewards.push_back({{"type", "credits"}, {"amount", now.credits - credits}});
    return rewards;
  }
};
