#include "records/MatchClub.h"

#include <algorithm>

namespace Zarvo {

template <class Test>
static MatchPlayer* find(std::vector<MatchPlayer>& players, Test test) {
  const auto found = std::find_if(players.begin(), players.end(), test);
  return found == players.end() ? nullptr : &*found;
}

static void read(const Json& json, MatchClub::MatchData& data) {
  const Members member(json);
  member("attacking_style", data.attackingStyle);
  member("mentality", data.mentality);
  member("focus", data.focus);
}

void read(const Json& json, MatchClub& club) {
  read(json, static_cast<Club&>(club));
  const Members member(json);
  member.filled("match_data", club.matchData);
  for (const char* lineup : {"players", "lineup"}) {
    if (JsonUtilityFunctions::CheckIfJTokenExists(json, lineup)) {
      club.players = MatchPlayer::MatchPlayersFromToken(json[lineup]);
    }
  }
  if (!club.kits || !club.kits->keeper) return;
  for (MatchPlayer& player : club.players) {
    if (player.isGoalkeeper && player.appearance) player.appearance->kit = club.kits->keeper;
  }
}

void read(const Json& json, MatchClubs& clubs) {
  const Members member(json);
  member("home", clubs.home);
  member("away", clubs.away);
}

MatchClub MatchClub::ClubFromToken(const Json& json) { return recordFrom<MatchClub>(json); }

MatchPlayer* MatchClub::FindPlayer(qint64 playerId) {
  return find(players, [&](const MatchPlayer& player) { return player.id == playerId; });
}

MatchPlayer* MatchClubs::FindPlayer(qint64 playerId) {
  MatchPlayer* player = home.FindPlayer(playerId);
  return player ? player : away.FindPlayer(playerId);
}

MatchPlayer* MatchClubs::FindPlayerByPos(qint64 clubId, MatchPlayer::FieldPositions position) {
  return find((clubId == away.id ? away : home).players,
              [&](const MatchPlayer& player) { return player.fieldPositionEnum == position; });
}

}  // namespace Zarvo
