#pragma once

#include "records/Franchise.h"

/// "tournament/get-fan-league-2"
struct FanLeagueReply {
  struct Chest {
    int rarity = 0;  // counted from 0
    bool isClaimable = false;
  };

  qint64 endsIn = 0;                        // seconds
  std::vector<Zarvo::Franchise> standings;  // with their place as "reputation_rank"
  Chest personal, team;
  double ownPoints = 0, averagePoints = 0;
};

void read(const Json& json, FanLeagueReply& reply);
