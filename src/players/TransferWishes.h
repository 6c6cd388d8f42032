#pragma once

#include "account/OfUser.h"
#include "records/Player.h"
#include "records/TransferSearchParameters.h"

/// What the transfer search begins with.
struct TransferWishes {
  std::optional<Zarvo::Player> like;  // whom the user wants the like of; without one the server suggests somebody
  std::optional<TransferSearchParameters> last = {};  // what he searched for
};

inline OfUser<TransferWishes> transferWishes;
