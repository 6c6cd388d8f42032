#include "match_screens/match/MatchClock.h"

std::optional<MatchClock::Face> MatchClock::FaceAt(MatchState state, int minute) {
  const QString shown = QString::number(minute) + "'";
  switch (state) {
    case MatchState::FIRSTHALF:
      return Face{minute, shown, {}};
    case MatchState::SECONDHALF:
      return Face{minute - 45, shown, {}};
    case MatchState::INJURYTIME:
      if (minute <= 90) return Face{minute - 45, shown, {}};
      return Face{minute - 45, "90", QStringLiteral("+%1").arg(minute - 90)};
    case MatchState::FIRSTEXTRATIME:
    case MatchState::SECONDEXTRATIME:
      return Face{minute - 90, shown, {}};
    default:
      return {};
  }
}

void MatchClock::SetClock(MatchState state, int minute) {
  const std::optional<Face> face = FaceAt(state, minute);
  if (!face) return;
  marks_ = face->marks;
  minute_ = face->minute;
  added_ = face->added;
  Q_EMIT changed();
}
