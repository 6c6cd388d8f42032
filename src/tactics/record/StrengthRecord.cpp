/*
 * Keeps two marks: a new strength must top told by at least 5 and also beat seen. With told 100
 * and seen 107, a rise to 106 isn't celebrated.
 */
#include "tactics/record/StrengthRecord.h"

#include "account/StoredOf.h"

static StoredOfClub<int> told{"lastBestStrength"}, seen{"bestStrengthSeen"};

void StrengthRecord::keep(int strength) {
  told = strength;
  seen = strength;
}

void StrengthRecord::see(int strength) {
  if (strength > seen) seen = strength;
}

bool StrengthRecord::isBeaten(int before, int now) {
  constexpr int clearly = 5;
  const int record = told;
  if (before > record) told = before;
  // Has to be read before see(now) raises seen, or now could never be greater.
  const int best = std::max({before, record, seen.value()});
  see(now);
  return now - record >= clearly && now > best && best > 0;
}
