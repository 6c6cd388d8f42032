#include "competitions/table/LeaguePlace.h"

#include "platform/scene/Look.h"

namespace {

QString markOf(int place, LeagueZone zone) {
  if (zone == LeagueZone::Down) return "icons/zoneDown";
  if (zone == LeagueZone::Stay) return "icons/dash";
  return place == 1 ? "icons/tournaments" : place <= 4 ? "icons/zoneCup" : "icons/zoneUp";
}

}  // namespace

QColor LeaguePlace::colourOf(LeagueZone zone) {
  switch (zone) {
    case LeagueZone::Up:
      return Look::go();
    case LeagueZone::SecondUp:
      return Look::plain();
    case LeagueZone::Stay:
      return Look::night();
    case LeagueZone::Down:
      return Look::danger();
  }
  return {};
}

void LeaguePlace::show(int number, LeagueZone zone) {
  number_ = number;
  colour_ = colourOf(zone);
  mark_ = markOf(number, zone);
  isSign_ = zone == LeagueZone::Stay;
  Q_EMIT changed();
}
