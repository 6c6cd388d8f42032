#pragma once

#include "practice_server/world/World.h"

/// What a club lives on, and whether that is enough.
namespace Budget {

/// Whether it loses money in a usual round, without prizes and transfers, when no sponsor pays.
bool needsSponsor(const World& world, const Club& club);
/// The financial director speaks up while something can still be done. To be asked whenever money has gone.
void warn(World& world, Club& club);

}  // namespace Budget
