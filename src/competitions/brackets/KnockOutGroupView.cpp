/*
 * Fills the table of a group in the bracket, a line for each club, and opens a club when its line
 * is tapped.
 */
#include "competitions/brackets/KnockOutGroupView.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "ui/navigation/goTo.h"

void KnockOutGroupClub::show(const Zarvo::Club& club) {
  // A club without league info gets a default record, so the line can still be filled.
  const auto info = club.league_info.value_or(Zarvo::Club::League_info());
  clubId_ = club.id;
  isOwn_ = club.id == ownClub().id;
  shirt->setKit(club.kit);
  clubName->setText(RichText::plain(club.nameMed) + InlineFlags::getFlag(club.country));
  managerName->setPlainText(club.managerName);
  difference->setText(UtilityFunctions::WithSign(info.goals - info.goals_against));
  points->setText(QString::number(info.points));
  // Comes last, because it tells QML to read isOwn again.
  Q_EMIT shown();
}

void KnockOutGroupClub::pointerClick(const PointerEvent&) { goToClub(clubId_); }

void KnockOutGroupView::SetData(const KnockOutGroup& row) {
  groupName->setText(text("Tournaments/Group") + " " + row.group.name);
  const std::array places{first, second, third, fourth};
  for (std::size_t i = 0; i < places.size(); ++i) {
    // There are four lines: a group of three hides the last, and a fifth club would not be shown.
    places[i]->setActive(i < row.group.table.size());
    if (places[i]->isActive()) places[i]->show(row.group.table[i]);
  }
}
