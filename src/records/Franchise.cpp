/*
 * Reads a franchise member by member, without catching errors: a value that makes no sense is
 * passed on to the caller, with the members before it already set.
 */
#include "records/Franchise.h"

#include "records/readName.h"

namespace Zarvo {

void read(const Json& json, Franchise& franchise) {
  const Members member(json);
  member("id", franchise.id);
  readName(member, "name", franchise.name);
  readName(member, "name_short", franchise.nameShort);
  readName(member, "name_medium", franchise.nameMed);
  readName(member, "nickname", franchise.nickName);
  member("league", franchise.league);
  member("reputation", franchise.reputation);
  member("active", franchise.active);
  member("reputation_rank", franchise.reputation_rank);
  member("world_rank", franchise.world_rank);
  member("country_rank", franchise.country_rank);
  member("country", franchise.country);
  member("clubs_count", franchise.clubsCount);
  // Errors inside the kit are caught by its own reader, so the members below are still read.
  member("kit", franchise.kit);
  member("won", franchise.won);
  member("draw", franchise.draw);
  member("fan_score", franchise.fan_score);
}

}  // namespace Zarvo
