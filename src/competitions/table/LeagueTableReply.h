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
  std::vector<qint64> sparedClubs;  // that came in during the season, and stay wherever they end up
  std::vector<SuperLeagueDivision> divisions;

  std::vector<int> sparedPlaces() const {
    std::vector<int> places;
    for (std::size_t i = 0; i < clubs.size(); ++i) {
      if (std::ranges::count(sparedClubs, clubs[i].id) > 0) places.push_back(int(i) + 1);
    }
    return places;
  }
};

inline void read(const Json& json, LeagueTableReply& reply) {
  const Members member(json);
  member("league_status", reply.status);
  member("wt_amount", reply.matchesToEnter);
  member("season_day", reply.seasonDay);
  member("season_update", reply.isUpdating);
  member("sl_enabled", reply.isSuperLeagueOpen);
  member("clubs", reply.clubs);
  member("spared_clubs", reply.sparedClubs);
  member("super_league_divisions", reply.divisions);
}
