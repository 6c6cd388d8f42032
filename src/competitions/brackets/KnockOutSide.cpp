/*
 * Turns one side of a tie into what its line shows: the club, its goals and whether it is through,
 * out, unknown or a bye. QML reads the flags when shown is emitted, after all of them are set.
 */
#include "competitions/brackets/KnockOutSide.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "ui/navigation/goTo.h"

void KnockOutSide::show(const KnockOutTie& tie, int number) {
  const KnockOutTie::Side& side = tie.sides[std::size_t(number)];
  const auto team = side.team.value_or(Zarvo::Fixture::Team_Info());
  clubId_ = team.id;
  isKnown_ = side.team.has_value();
  // An empty side is a bye only if the tie already has a winner; otherwise its club is still to
  // come.
  isBye_ = !isKnown_ && tie.isBye();
  isOwn_ = side.is(ownClub().id);
  isThrough_ = tie.winner == number;
  isOut_ = tie.winner >= 0 && !isThrough_;
  if (isKnown_) shirt->setKit(team.clubkit);
  clubName->setText(isKnown_ ? RichText::plain(team.name_medium) + InlineFlags::getFlag(team.country) : QString());
  managerName->setPlainText(team.manager_name);
  QStringList goals;
  for (const int ofLeg : side.goals) goals.append(QString::number(ofLeg));
  score->setText(goals.isEmpty() ? QStringLiteral("–") : QString::number(side.sum()));
  // A single leg would only repeat the score. Kicks are added afterwards and so stay: two legs of
  // 1 and 4 kicks give "1  1  (4)" beside a score of 2.
  if (tie.legs == 1) goals.clear();
  if (side.kicks) goals.append(QStringLiteral("(%1)").arg(*side.kicks));
  legScores->setText(goals.join("  "));
  Q_EMIT shown();
}

void KnockOutSide::pointerClick(const PointerEvent&) {
  if (isKnown_) goToClub(clubId_);
}
