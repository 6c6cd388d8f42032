#include "competitions/table/LeagueZone.h"

using League = Zarvo::Club::LeaguelLevelType;

LeagueZone leagueZone(League league, int division, int place) {
  using enum LeagueZone;
  if (league > League::normal) {
    const int lastOfFirstZone = league == League::gold ? 1 : 2;
    return place <= lastOfFirstZone ? Up : place <= 4 ? SecondUp : place <= 10 ? Stay : Down;
  }
  if (place <= 7) return Up;
  return place <= 12 || division < 2 ? Stay : Down;
}
