#pragma once

#include "competitions/selector/SuperLeagueDivision.h"
#include "records/Club.h"
#include "records/LeagueStatus.h"

/// The clubs of a league, the best first; none while the user's club has no league.
struct LeagueTableReply {
  LeagueStatus status = LeagueStatus::ENTERED;
  int matchesToEnter = 0;   // of the world tour
  int seasonDay = 0;        // the first is 1
  bool isUpdating = false;  // one season ends, and the next one has yet to begin
  std::optional<bool> isSuperLeagueOpen;
  std::vector<Zarvo::Club> clubs;
  std::vector<SuperLeagueDivision> divisions;
};

inline void read(const Json& json, LeagueTableReply& reply) {
  const Members member(json);
  member("league_status", reply.status);
  member("wt_amount", reply.matchesToEnter);
  member("season_day", reply.seasonDay);
  member("season_update", reply.isUpdating);
  member("sl_enabled", reply.isSuperLeagueOpen);
  member("clubs", reply.clubs);
  member("super_league_divisions", reply.divisions);
}
