#include "match_screens/match/ShootOut.h"

ShootOut::Series ShootOut::seriesOf(const std::vector<Taken>& kicks) {
  constexpr qsizetype regular = 5;
  Series series;
  for (const Taken& kick : kicks) (kick.isHome ? series.home : series.away) << (kick.isScored ? Scored : Missed);

  const qsizetype home = series.home.size(), away = series.away.size();
  qsizetype places = std::max({regular, home, away});
  const auto lead = series.home.count(Scored) - series.away.count(Scored);
  const bool isDecided = lead > places - away || -lead > places - home;
  if (!isDecided) {
    const bool beginsHome = kicks.empty() || kicks.front().isHome;
    const bool isHomeNext = home == away ? beginsHome : home < away;
    (isHomeNext ? series.home : series.away) << Next;
    places = std::max({places, series.home.size(), series.away.size()});
  }
  for (QList<int>* side : {&series.home, &series.away}) {
    while (side->size() < places) *side << Open;
  }
  return series;
}

void ShootOut::begin() { set(seriesOf({})); }

void ShootOut::show(const MatchProgress& match) {
  std::vector<Taken> kicks;
  for (const auto& [minute, rows] : match.matchEvents) {
    for (const MatchProgress::MatchEvent& row : rows) {
      const bool isScored = row.eventIcon1 == Zarvo::MatchIcon::PENALTY;
      const bool isKick = isScored || row.eventIcon1 == Zarvo::MatchIcon::PENALTYMISS;
      if (row.isInShootOut && isKick) kicks.push_back({row.club == match.match.clubs.home.id, isScored});
    }
  }
  set(seriesOf(kicks));
}

void ShootOut::set(Series series) {
  series_ = std::move(series);
  Q_EMIT changed();
}
