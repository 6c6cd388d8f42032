#include "competitions/ladder/LadderReply.h"

static void read(const Json& json, LadderRival& rival) {
  const Members member(json);
  member("club", rival.club);
  member("win", rival.win);
  member("draw", rival.draw);
  member("loss", rival.loss);
  member("match_id", rival.match);
  member("is_live", rival.isLive);
}

void read(const Json& json, LadderReply& reply) {
  const Members member(json);
  member("season_update", reply.isUpdating);
  member("rating", reply.rating);
  member("opponents", reply.opponents);
  member.filled("live_match", reply.live);
  member("rewards", reply.rewards);
  member("ladder_max_reached", reply.dailyLimit);
  member("ends_in", reply.endsIn);
  member("global_rank", reply.globalRank);
  member("country_rank", reply.countryRank);
  member("franchise_rank", reply.franchiseRank);
  member("division_rank", reply.divisionRank);
}

std::vector<LadderRival> LadderReply::shownRivals() const {
  if (live) return {*live};
  return {opponents.begin(), opponents.begin() + std::ptrdiff_t(std::min(opponents.size(), mostRivals))};
}
