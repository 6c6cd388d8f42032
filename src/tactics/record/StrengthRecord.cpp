#include "tactics/record/StrengthRecord.h"

#include "platform/device/Preferences.h"

constexpr auto key = "lastBestStrength", seenKey = "bestStrengthSeen";

void StrengthRecord::keep(int strength) {
  for (const char* each : {key, seenKey}) preferences().setInt(each, strength);
}

void StrengthRecord::see(int strength) {
  if (strength > preferences().getInt(seenKey)) preferences().setInt(seenKey, strength);
}

bool StrengthRecord::isBeaten(int before, int now) {
  constexpr int clearly = 5;
  const int record = preferences().getInt(key);
  if (before > record) preferences().setInt(key, before);
  const int best = std::max({before, record, preferences().getInt(seenKey)});
  see(now);
  return now - record >= clearly && now > best && best > 0;
}
