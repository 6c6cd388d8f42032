#pragma once

#include "core/util/Json.h"
#include "records/Club.h"

/// The clubs of a league, the best first; none while the user's club has no league.
struct LeagueTableReply {
  QString status;          // "entered", "not_entered" or "pending"
  int matchesToEnter = 0;  // of the world tour
  std::vector<Zarvo::Club> clubs;
};

inline void read(const Json& json, LeagueTableReply& reply) {
  const Members member(json);
  member("league_status", reply.status);
  member("wt_amount", reply.matchesToEnter);
  member("clubs", reply.clubs);
}
