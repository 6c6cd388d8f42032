#pragma once

#include "account/OfUser.h"
#include "records/Player.h"
#include "records/TransferSearchParameters.h"

/// What the transfer search begins with.
struct TransferWishes {
  std::optional<Zarvo::Player> like;  // the user looks for somebody like him; without one the server suggests a player
  bool isOwn = false;                 // whom the new one is to replace
  std::optional<TransferSearchParameters> last = {};  // what he searched for
};

inline OfUser<TransferWishes> transferWishes;
