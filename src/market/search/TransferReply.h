#pragma once

#include "records/Player.h"

/// The players that a new one would have to beat, and what the club can hope for.
struct TransferReply {
  static constexpr auto call = "transfer/get-transfer";

  int maxPotential = 0;                  // skills from here on are out of reach; 0 where none is
  std::vector<Zarvo::Player> transfers;  // the weakest of the own team comes first
};

inline void read(const Json& json, TransferReply& reply) {
  const Members member(json);
  member("max_potential", reply.maxPotential);
  reply.transfers = Zarvo::Player::PlayersFromToken(json.at("transfers"));
}
