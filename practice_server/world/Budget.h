#pragma once

#include "practice_server/world/World.h"

/// What a club lives on, and whether that is enough.
namespace Budget {

/// Its manager is told that no sponsor pays any more.
void missSponsor(World& world, Club& club);
/// A new club has its league. Until then the board has paid what it didn't earn.
void beginLeague(World& world, Club& club);
/// The financial director speaks up while something can still be done. To be asked whenever money has gone.
void warn(World& world, Club& club);

}  // namespace Budget
