#pragma once

#include "match/MatchOrder.h"
#include "records/MatchClub.h"
#include "tactics/lineup/LineUp.h"

/// A move on the pitch of a running match, which becomes an order for the game server.
struct LiveOrder {
  bool isSubstitution = false;
  LineUp::Player player1;                 // leaves the pitch, or goes to another place
  std::optional<LineUp::Player> player2;  // comes for him, or takes his place in exchange

  /// The order for a move that has been made in the line-up. `displaced` is who stood there before, 0 for nobody.
  static LiveOrder after(const LineUp& lineUp, qint64 moved, qint64 displaced);
  /// The player leaves, and nobody comes for him yet.
  bool isHalf() const { return isSubstitution && !player2; }
  MatchOrder told() const;
};

/// All that a manager wants at once: his moves in their order, then what is to be played in another way than now.
std::vector<MatchOrder> ordersFor(const std::vector<LiveOrder>& moves, const Zarvo::MatchClub::MatchData& now,
                                  const Zarvo::MatchClub::MatchData& wanted);
