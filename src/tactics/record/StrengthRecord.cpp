#include "tactics/record/StrengthRecord.h"

#include "platform/device/Preferences.h"

constexpr auto key = "lastBestStrength";

void StrengthRecord::keep(int strength) { preferences().setInt(key, strength); }

bool StrengthRecord::isBeaten(int before, int now) {
  constexpr int clearly = 5;
  const int record = preferences().getInt(key);
  if (before > record) keep(before);
  const int best = std::max(before, record);
  return now - record >= clearly && now > best && best > 0;
}
