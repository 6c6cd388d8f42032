#pragma once

#include "account/OfUser.h"
#include "records/Player.h"

/// The player from the bonus pack of the first day. The tactics page then shows where to put him.
inline OfUser<std::optional<Zarvo::Player>> wonPlayer;
