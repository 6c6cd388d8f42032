#pragma once

#include <QtGlobal>
#include <optional>
#include <vector>

/// A search on the transfer market, as it is kept for the next visit.
struct TransferSearchParameters {
  int minAge = 0, maxAge = 0;  // 0: any
  qint64 maxPrice = 0;
  bool isAffordable = false;  // in place of a price: whatever the club can pay
  // The least skill. Only one line is searched for, the others stay 0.
  int attackValue = 0;
  int midfieldValue = 0;
  int defenseValue = 0;
  int goalkeeperValue = 0;
  int rarityValue = 0;
  std::optional<std::vector<int>> typesValues;  // Zarvo::Player::PlayerType
};
