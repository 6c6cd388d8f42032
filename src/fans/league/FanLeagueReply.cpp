#include "fans/league/FanLeagueReply.h"

static void read(const Json& json, FanLeagueReply::Chest& chest) {
  const Members member(json);
  member("gift_rarity", chest.rarity);
  member("claimable", chest.isClaimable);
}

void read(const Json& json, FanLeagueReply& reply) {
  const Members member(json);
  member("tournament_countdown", reply.endsIn);
  member("rewards", "personal", reply.personal);
  member("rewards", "team", reply.team);
  member("personal_score", "points", reply.ownPoints);
  member("personal_score", "franchise_points", reply.averagePoints);
  std::vector<Json> standings;
  member("data", "standings", standings);
  for (const Json& row : standings) {
    auto franchise = recordFrom<Zarvo::Franchise>(row);
    Members{row}("p", franchise.fan_score);
    Members{row}("rank", franchise.reputation_rank);
    reply.standings.push_back(std::move(franchise));
  }
}
