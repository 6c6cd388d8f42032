/*
 * Reads the server's answer in two layers: the error and whether the own club is busy come from
 * the outer JSON, the match and its circumstances from "data".
 */
#include "records/MatchReply.h"

#include "records/LiveMatch.h"

namespace Zarvo {

void read(const Json& json, MatchReply& reply) {
  using JsonUtilityFunctions::CheckIfJTokenExists;
  Members{json}("error", reply.error);
  reply.isOwnClubBusy = !liveMatchesIn(json).empty();
  reply.isTold = CheckIfJTokenExists(json, "data");
  // Without "data" the remaining members keep what they held before.
  if (!reply.isTold) return;

  const Json& data = json["data"];
  const Members member(data);
  if (CheckIfJTokenExists(data, "match")) reply.match = Match::MatchFromToken(data["match"]);
  member("postmatch", reply.postMatch);
  member("match_type", reply.type);
  // Read twice: kept whole here, and searched for the first leg below.
  member("tournament_info", reply.tournament);
  member("tournament_info", "legged_result", reply.firstLeg);
  member("is_live", reply.isLive);
  member("can_skip", reply.canSkip);
  member("block_skip_on_action", reply.blockSkipOnAction);
  member("play_now", reply.playNow);
  member("play_in", reply.playIn);
}

}  // namespace Zarvo
