#include "match_screens/MatchInfo.h"

#include "records/LiveMatch.h"

void read(const Json& reply, MatchInfo& info) {
  using JsonUtilityFunctions::CheckIfJTokenExists;
  info.reply = reply;
  info.isOwnClubBusy = !Zarvo::liveMatchesIn(reply).empty();
  const Members whole(reply);
  whole("error", info.error);
  if (!CheckIfJTokenExists(reply, "data")) return;

  const Json& data = reply["data"];
  const Members member(data);
  info.hasClubs = CheckIfJTokenExists(data, "home_team");
  info.isAhead = CheckIfJTokenExists(data, "prematch");
  info.isBegun = CheckIfJTokenExists(data, "match");
  member("is_live", info.isLive);
  member("play_now", info.playNow);
  member("play_in", info.playIn);
  member("prep_status", info.isPrepared);
  if (!info.isAhead) return;
  const auto team = [&](const char* key) { return data.contains(key) ? data[key] : Json(); };
  info.preMatch = Zarvo::PreMatch::PreMatchFromToken(data["prematch"], team("home_team"), team("away_team"));
}
