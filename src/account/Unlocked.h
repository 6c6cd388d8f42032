#pragma once

#include "account/Stored.h"

/// What the staff has made possible for good.
namespace Unlocked {

/// The best academy coach looks for the kind of player that one wishes for.
inline StoredOnce youthWishes{"YouthSearchFilterUnlocked"};

}  // namespace Unlocked
