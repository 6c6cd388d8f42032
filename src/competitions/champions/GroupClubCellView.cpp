/*
 * Writes one club's standing into the labels of its row, and marks the user's own club and the
 * places that lead on to the knock-out rounds.
 */
#include "competitions/champions/GroupClubCellView.h"

#include "account/OwnClub.h"
#include "competitions/champions/ChampionsLeagueReply.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "platform/items/RichText.h"

void GroupClubCellView::SetData(const GroupClubRow& row) {
  const Zarvo::Club& club = row.club;
  // A club without league_info gets a default one, so the row can still be filled.
  const auto info = club.league_info.value_or(Zarvo::Club::League_info());
  groupShirt->setKit(club.kit);
  groupViewClubName->setText(RichText::plain(club.name) + InlineFlags::getFlag(club.country));
  groupViewClubOwner->setPlainText(club.managerName);
  groupViewGamesPlayed->setText(QString::number(info.games_played));
  groupViewWin->setText(QString::number(info.won));
  groupViewDraws->setText(QString::number(info.drawn));
  groupViewLosses->setText(QString::number(info.lost));
  groupViewGFGA->setText(QStringLiteral("%1-%2").arg(info.goals).arg(info.goals_against));
  groupViewDifference->setText(UtilityFunctions::WithSign(info.goals - info.goals_against));
  groupViewPoints->setText(QString::number(info.points));
  setOwn(club.id == ownClub().id);
  // The index counts from 0, so with goOn at 2 the rows 0 and 1 are marked.
  goesOn_ = dataIndex() < int(ChampionsGroup::goOn);
  // Comes last, so that QML reads the new goesOn_.
  Q_EMIT shown();
}
