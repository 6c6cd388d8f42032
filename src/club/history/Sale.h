#pragma once

#include "records/Player.h"

/// A player whom the club has sold.
struct Sale {
  Zarvo::Player player;
  qint64 price = 0;
  qint64 time = 0;  // Unix time
};

inline void read(const Json& json, Sale& sale) {
  sale.player = Zarvo::Player::PlayerFromToken(json);
  const Members member(json);
  member("transfer_history", "price", sale.price);
  member("transfer_history", "time", sale.time);
}
