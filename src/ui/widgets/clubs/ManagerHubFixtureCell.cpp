/*
 * Fills one row of a match list: both teams, the competition, and either the score or a button to
 * the match. Two kinds of colour are kept apart: the names stand out for the user's own club,
 * while result_ tells how the match went for the club the row is about. SetData starts the
 * button's pulse and onDisable ends it.
 */
#include "ui/widgets/clubs/ManagerHubFixtureCell.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"

namespace {

bool isOwn(const std::optional<Zarvo::Fixture::Team_Info>& team) { return team && team->id == ownClub().id; }

void showTeam(const std::optional<Zarvo::Fixture::Team_Info>& team, Label& name, Label& manager, ShirtPicture& shirt) {
  name.setText(team ? RichText::plain(team->name_medium) + InlineFlags::getFlag(team->country) : "-");
  manager.setPlainText(team ? team->manager_name : "");
  name.setColor(isOwn(team) ? Look::own() : Look::white());
  manager.setColor(isOwn(team) ? Look::own() : Look::quiet());
  shirt.setKit(team ? team->clubkit : std::nullopt);
}

QString competitionOf(const Zarvo::Fixture& match) {
  const QString name = match.matchType.shortName();
  // Only kicks that differ are worth telling: 4 and 3 add "(4-3)" to the name, while 0 and 0 leave
  // it alone.
  if (!match.show_score || match.home_kicks == match.away_kicks) return name;
  return QStringLiteral("%1 (%2-%3)").arg(name).arg(match.home_kicks).arg(match.away_kicks);
}

}  // namespace

void ManagerHubFixtureCell::SetData(const ManagerHubCellData& row) {
  const Zarvo::Fixture& fixture = row.fixture;
  matchType->setText(row.isOfLeague ? QString() : competitionOf(fixture));
  showTeam(fixture.homeTeam_Info, *clubName1, *managerName1, *homeShirt);
  showTeam(fixture.awayTeam_Info, *clubName2, *managerName2, *awayShirt);
  const QString score =
      fixture.show_score ? QStringLiteral("%1-%2").arg(fixture.home_score).arg(fixture.away_score) : "X-X";
  // A match that is live or can be played shows the button in place of the score, even if a score
  // is known.
  const bool isOpen = fixture.is_live || row.canPlay;
  scoreLabel->setText(isOpen ? QString() : score);
  // A positive lead is a win for that club and a negative one a defeat; 0 gets the neutral colour.
  const int lead = fixture.leadOf(row.club ? row.club : ownClub().id);
  result_ = lead > 0 ? Look::go() : lead < 0 ? Look::danger() : Look::night();
  setOwn(row.isOfLeague && (isOwn(fixture.homeTeam_Info) || isOwn(fixture.awayTeam_Info)));
  Q_EMIT changed();
  playMatchButton->setActive(isOpen);
  if (!isOpen) return;
  playMatchLabel->setTerm(fixture.is_live ? "Matches/Live" : "Matches/Play");
  // Setting the scale back first gives the tween a way to go, also when a cell is filled again
  // after an earlier pulse.
  playMatchButton->setLocalScale(0.9);
  tween::scaleTo(*playMatchButton, 1, 0.3).ease(ease::outQuad).pingPong(Look::calls());
}

void ManagerHubFixtureCell::onDisable() { tweens().cancel(*playMatchButton); }
