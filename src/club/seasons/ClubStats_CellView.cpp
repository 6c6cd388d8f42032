/*
 * Writes one season into the labels and honour views of a table row, and emits changed() once the
 * running flag is set as well.
 */
#include "club/seasons/ClubStats_CellView.h"

void ClubStats_CellView::SetData(const ClubSeason& row) {
  const int difference = row.goals - row.goalsAgainst;
  seasonText->setText(QString::number(row.season));
  league->show(row.league(), row.division);
  matchesText->setText(QString::number(row.matches));
  winText->setText(QString::number(row.won));
  drawText->setText(QString::number(row.drawn));
  lostText->setText(QString::number(row.lost));
  goalsForAndAgainstText->setText(QString("%1-%2").arg(row.goals).arg(row.goalsAgainst));
  // The number brings its own minus, so just the plus is added: 30-24 shows +6, 24-30 shows -6,
  // and an even season +0.
  goalsDifferenceText->setText((difference >= 0 ? "+" : "") + QString::number(difference));
  pointsText->setText(QString::number(row.points));
  placement->show(leagueHonour(row));
  cup->show(cupHonour(row));
  championsLeague->show(championsLeagueHonour(row));
  isCurrentSeason_ = row.isRunning;
  Q_EMIT changed();
}
