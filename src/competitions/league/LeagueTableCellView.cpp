#include "competitions/league/LeagueTableCellView.h"

#include "account/DataManager.h"
#include "core/util/InlineFlags.h"
#include "platform/items/RichText.h"
#include "platform/scene/Look.h"

namespace {

QColor colourOf(LeagueZone zone) {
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

}  // namespace

void LeagueTableCellView::SetData(const LeagueTableCellData& row) {
  const Zarvo::Club& club = row.club;
  const Zarvo::Club::League_info info = club.league_info.value_or(Zarvo::Club::League_info());
  const int difference = info.goals - info.goals_against;
  positionLabel->setText(QString::number(row.position));
  shirtTexture->SetKit(club.kit.value_or(Zarvo::ClubKit::ReturnDefault()));
  clubNameLabel->setText(RichText::plain(club.name) + InlineFlags::getFlag(club.country));
  clubOwnerLabel->setPlainText(club.managerName);
  goalPointsLabel->setText(QString::number(info.games_played));
  resultsLabel->setText(QStringLiteral("%1-%2-%3").arg(info.won).arg(info.drawn).arg(info.lost));
  goalsForGoalsAgainstLabel->setText(QStringLiteral("%1-%2").arg(info.goals).arg(info.goals_against));
  goalDifferenceLabel->setText((difference > 0 ? "+" : "") + QString::number(difference));
  playedLabel->setText(QString::number(info.points));
  isOwn_ = club.id == DataManager::Instance().CLUBID;
  zone_ = colourOf(row.zone);
  Q_EMIT shown();
}
