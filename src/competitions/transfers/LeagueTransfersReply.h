#pragma once

#include "records/Player.h"

/// A player who has found a new club.
struct LeagueTransfer {
  Zarvo::Player player;
  Zarvo::Club club;  // the new one
  qint64 price = 0;
  qint64 time = 0;  // Unix time
};

inline void read(const Json& json, LeagueTransfer& transfer) {
  const Members member(json);
  member("player", transfer.player);
  member("club", transfer.club);
  member("price", transfer.price);
  member("time", transfer.time);
}

struct LeagueTransfersReply {
  std::vector<LeagueTransfer> transfers;
};

inline void read(const Json& json, LeagueTransfersReply& reply) { Members{json}("transfers", reply.transfers); }
