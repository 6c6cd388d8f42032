#pragma once

#include "records/Club.h"
#include "records/Player.h"

namespace Zarvo {

/// A club with the account that it belongs to.
struct OwnedClub {
  qint64 userId = 0;
  std::optional<Club> club;
  qint64 userCreated = 0;  // Unix time
  qint64 credits = 0;
  std::vector<Player> players;  // the best

  bool canBeKept() const { return club && userId != 0; }
};

/// A login that leads to another club than the one played here: the user keeps one of them.
struct DoubleClubs {
  std::optional<OwnedClub> found, own;

  bool areTwo() const { return found && own; }
};

void read(const Json& json, DoubleClubs& clubs);

}  // namespace Zarvo
