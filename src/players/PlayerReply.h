#pragma once

#include "records/Player.h"

/// One player, as "player/get-player" tells of him; none who has ended his career.
struct PlayerReply {
  std::optional<Zarvo::Player> player;
};

inline void read(const Json& json, PlayerReply& reply) { Members{json}.filled("player", reply.player); }
