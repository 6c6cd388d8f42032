/*
 * Finds the matches being played now in a server reply, and returns an empty list when the reply
 * has none.
 */
#include "records/LiveMatch.h"

#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {

static void read(const Json& json, LiveMatch& match) {
  readAsFarAsPossible("Live match:", [&] {
    const Members member(json);
    member("match_id", match.id);
    member("shirts", "home", match.homeKit);
    member("shirts", "away", match.awayKit);
    // Starts as an empty object so that the lookups below have one to search when "names" is
    // missing.
    Json names = Json::object();
    member("names", names);
    const Members club(names);
    club("home", "name_short", match.homeName);
    club("away", "name_short", match.awayName);
  });
}

std::vector<LiveMatch> liveMatchesIn(const Json& reply) {
  std::vector<LiveMatch> matches;
  // The whole path is checked first, because indexing a const Json needs its keys to exist.
  if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "user", "notifications", "live_matches")) {
    Members{reply["user"]["notifications"]}.ifReadable("live_matches", matches);
  }
  return matches;
}

}  // namespace Zarvo
