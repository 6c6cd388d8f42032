#pragma once

#include "account/OfUser.h"

/// Whether the leagues above the normal ones are open to the signed-in user yet. The login tells, and each table.
inline OfUser<bool> isSuperLeagueOpen;
