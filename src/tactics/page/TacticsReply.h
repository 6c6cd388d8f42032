/*
 * Holds what the server tells the tactics page, the players, the orders for the team and the
 * finals ahead, and reads it from JSON. The reader of the reply fills players and orders first and
 * then looks for the finals.
 */
#pragma once

#include "records/MatchPlayer.h"
#include "records/ReadAsFarAsPossible.h"

/// The orders for every match.
struct Tactics {
  int mentality = 0;                                           // 1 catenaccio to 7 all-out attack
  int playingStyle = 0;                                        // 1 to 6, see LocalizeHelper::AttackingStyle
  int focusSide = 0;                                           // 1 to 4, see LocalizeHelper::FocusSide
  qint64 captain = 0, corners = 0, penalty = 0, freekick = 0;  // players
};

inline void read(const Json& json, Tactics& tactics) {
  Zarvo::readAsFarAsPossible("Tactics:", [&] {
    const Members member(json);
    member("mentality", tactics.mentality);
    member("playing_style", tactics.playingStyle);
    member("focus_side", tactics.focusSide);
    member("captain", tactics.captain);
    member("corners", tactics.corners);
    member("penalty", tactics.penalty);
    member("freekick", tactics.freekick);
  });
}

struct TacticsReply {
  static constexpr auto call = "tactics/get-tactics";

  std::vector<Zarvo::MatchPlayer> players;
  Tactics tactics;
  bool isCupFinalAhead = false, isChampionsLeagueFinalAhead = false;
};

inline void read(const Json& json, TacticsReply& reply) {
  const Members member(json);
  member("players", reply.players);
  member("tactics", reply.tactics);
  // The entry may be missing. Both flags then stay false, and the page gives no notice of a final.
  if (!JsonUtilityFunctions::CheckIfJTokenExists(json, "finals_info")) return;
  // The short keys belong to two cups: c to the cup and cl to the Champions League.
  const Members finals(json.at("finals_info"));
  finals("c", reply.isCupFinalAhead);
  finals("cl", reply.isChampionsLeagueFinalAhead);
}
