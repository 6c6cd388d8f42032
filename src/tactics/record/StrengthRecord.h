#pragma once

/// The strongest line-up that this device has seen.
namespace StrengthRecord {

/// Whether a change of the line-up deserves to be celebrated: it must beat the record clearly. What it was before
/// counts for the record, too.
bool isBeaten(int before, int now);
void keep(int strength);
/// Raises the record to that strength without a celebration.
void see(int strength);

}  // namespace StrengthRecord
