#pragma once

#include "records/Player.h"

/// Players of the user's club.
struct SquadReply {
  std::vector<Zarvo::Player> players;
};

inline void read(const Json& json, SquadReply& squad) {
  squad.players = Zarvo::Player::PlayersFromToken(json.at("players"));
}
