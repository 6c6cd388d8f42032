#pragma once

#include "account/OfUser.h"
#include "records/Player.h"

/// Whom a bonus pack has brought on the first day: the tactics show his place.
inline OfUser<std::optional<Zarvo::Player>> wonPlayer;
