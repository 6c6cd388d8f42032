/*
 * Turns the complete list of kicks into two rows of equal length, built afresh on every call and
 * stored before the change is signalled, so that a listener reads the new rows.
 */
#include "match_screens/match/ShootOut.h"

ShootOut::Series ShootOut::seriesOf(const std::vector<MatchStanding::Kick>& kicks) {
  constexpr qsizetype regular = 5;
  Series series;
  for (const MatchStanding::Kick& kick : kicks)
    (kick.isHome ? series.home : series.away) << (kick.isScored ? Scored : Missed);

  const qsizetype home = series.home.size(), away = series.away.size();
  qsizetype places = std::max({regular, home, away});
  const auto lead = series.home.count(Scored) - series.away.count(Scored);
  // A side has won once its lead exceeds the kicks the other has left: at 3-0 after three each, 3
  // > 5 - 3.
  const bool isDecided = lead > places - away || -lead > places - home;
  if (!isDecided) {
    const bool beginsHome = kicks.empty() || kicks.front().isHome;
    const bool isHomeNext = home == away ? beginsHome : home < away;
    (isHomeNext ? series.home : series.away) << Next;
    // The next kick may open a sixth place, which the other row must then match.
    places = std::max({places, series.home.size(), series.away.size()});
  }
  for (QList<int>* side : {&series.home, &series.away}) {
    while (side->size() < places) *side << Open;
  }
  return series;
}

void ShootOut::show(const std::vector<MatchStanding::Kick>& kicks) {
  series_ = seriesOf(kicks);
  Q_EMIT changed();
}
