#pragma once

#include "records/MatchPlayer.h"

namespace Zarvo {

/// A club with what it brings to one match: its line-up and its tactics.
struct MatchClub : Club {
  struct MatchData {
    int mentality = 0;  // 1 to 7
    int attackingStyle = 0;
    int focus = 0;

    bool operator==(const MatchData&) const = default;
  };

  std::vector<MatchPlayer> players;
  MatchData matchData;

  static MatchClub ClubFromToken(const Json& json);

  const MatchPlayer* FindPlayer(qint64 playerId) const;
  MatchPlayer* FindPlayer(qint64 playerId);
};

/// The two clubs of a match.
struct MatchClubs {
  MatchClub home, away;

  const MatchPlayer* FindPlayer(qint64 playerId) const;
  MatchPlayer* FindPlayer(qint64 playerId);
  /// The away club's id also when neither has the player.
  qint64 FindPlayerClubId(qint64 playerId) const { return home.FindPlayer(playerId) ? home.id : away.id; }
};

void read(const Json& json, MatchClub& club);
void read(const Json& json, MatchClubs& clubs);

}  // namespace Zarvo
