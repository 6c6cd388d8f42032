#include "competitions/table/LeagueTableCellView.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "platform/items/RichText.h"

void LeagueTableCellView::SetData(const LeagueTableCellData& row) {
  const Zarvo::Club& club = row.club;
  const Zarvo::Club::League_info info = club.league_info.value_or(Zarvo::Club::League_info());
  place->show(row.position, row.zone);
  shirtTexture->setKit(club.kit);
  clubNameLabel->setText(RichText::plain(club.name) + InlineFlags::getFlag(club.country));
  clubOwnerLabel->setPlainText(club.managerName);
  goalPointsLabel->setText(QString::number(info.games_played));
  winsLabel->setText(QString::number(info.won));
  drawsLabel->setText(QString::number(info.drawn));
  lossesLabel->setText(QString::number(info.lost));
  goalsForGoalsAgainstLabel->setText(QStringLiteral("%1-%2").arg(info.goals).arg(info.goals_against));
  goalDifferenceLabel->setText(UtilityFunctions::WithSign(info.goals - info.goals_against));
  const std::array boxes{rec1, rec2, rec3, rec4, rec5};
  for (std::size_t i = 0; i < boxes.size(); ++i) boxes[i]->SetRecColor(club.club_form[i]);
  playedLabel->setText(QString::number(info.points));
  setOwn(club.id == ownClub().id);
}
