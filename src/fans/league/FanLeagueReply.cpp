/*
 * Reads the fan league reply from JSON: countdown, both chests, the scores and the standings,
 * whose rows are unpacked into plain franchises.
 */
#include "fans/league/FanLeagueReply.h"

static void read(const Json& json, FanLeagueReply::Chest& chest) {
  const Members member(json);
  member("gift_rarity", chest.rarity);
  member("claimable", chest.isClaimable);
}

namespace {

struct FanStanding {
  Zarvo::Franchise franchise;
};

void read(const Json& json, FanStanding& standing) {
  const Members member(json);
  // The franchise comes first, so that "p" and "rank" have the last word on score and place.
  read(json, standing.franchise);
  member("p", standing.franchise.fan_score);
  member("rank", standing.franchise.reputation_rank);
}

}  // namespace

void read(const Json& json, FanLeagueReply& reply) {
  const Members member(json);
  member("tournament_countdown", reply.endsIn);
  member("rewards", "personal", reply.personal);
  member("rewards", "team", reply.team);
  member("personal_score", "points", reply.ownPoints);
  member("personal_score", "franchise_points", reply.averagePoints);
  std::vector<FanStanding> standings;
  member("data", "standings", standings);
  // Rows are appended, so the reply should start out empty.
  for (FanStanding& row : standings) reply.standings.push_back(std::move(row.franchise));
}
