/*
 * Reads the two clubs of a match with their players, and finds players by id. A MatchClub is first
 * filled as a plain Club, since its kits are needed afterwards to dress the goalkeepers.
 */
#include "records/MatchClub.h"

#include <algorithm>

namespace Zarvo {

/// Null when there is none.
static auto* find(auto& players, auto member, auto value) {
  const auto found = std::ranges::find(players, value, member);
  return found == players.end() ? nullptr : &*found;
}

static void read(const Json& json, MatchClub::MatchData& data) {
  const Members member(json);
  member("attacking_style", data.attackingStyle);
  member("mentality", data.mentality);
  member("focus", data.focus);
}

void read(const Json& json, MatchClub& club) {
  // The cast picks the reader for Club; without it this function would call itself without end.
  read(json, static_cast<Club&>(club));
  const Members member(json);
  member.filled("match_data", club.matchData);
  // "lineup" comes second, so it replaces the players when both are sent.
  for (const char* lineup : {"players", "lineup"}) {
    if (JsonUtilityFunctions::CheckIfJTokenExists(json, lineup)) {
      club.players = MatchPlayer::MatchPlayersFromToken(json[lineup]);
    }
  }
  if (!club.kits || !club.kits->keeper) return;
  for (MatchPlayer& player : club.players) {
    // Runs after the players are read, as a new list would lose the kit. Keepers without an
    // appearance are passed over.
    if (player.isGoalkeeper && player.appearance) player.appearance->kit = club.kits->keeper;
  }
}

void read(const Json& json, MatchClubs& clubs) {
  const Members member(json);
  member("home", clubs.home);
  member("away", clubs.away);
}

MatchClub MatchClub::ClubFromToken(const Json& json) { return recordFrom<MatchClub>(json); }

static auto* findIn(auto& clubs, qint64 player) {
  auto* found = clubs.home.FindPlayer(player);
  // The home club is asked first, the away club only if that finds nobody.
  return found ? found : clubs.away.FindPlayer(player);
}

// The pointer leads into the list of players itself, so it must not be used after that list has
// been replaced.
const MatchPlayer* MatchClub::FindPlayer(qint64 id) const { return find(players, &MatchPlayer::id, id); }
MatchPlayer* MatchClub::FindPlayer(qint64 id) { return find(players, &MatchPlayer::id, id); }
const MatchPlayer* MatchClubs::FindPlayer(qint64 id) const { return findIn(*this, id); }
MatchPlayer* MatchClubs::FindPlayer(qint64 id) { return findIn(*this, id); }

}  // namespace Zarvo
