/*
 * Keeps the bar at the top of a match up to date. ShowClubs() fills in what stays the same, and
 * SetMatchBar() then draws score and minute once and subscribes to the match for the rest.
 * ShowMinute() picks clock, penalties or whistle by the state of the match, and ShowGoals() writes
 * the score, with the kicks once one has gone in. A forfeited match gets its fixed result and no
 * subscriptions.
 */
#include "match_screens/match/MatchBar.h"

#include "core/util/InlineFlags.h"
#include "match_screens/namesakes.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/PageManager.h"

namespace {

void showLeague(const Zarvo::MatchClub& club, Picture& badge, Label& division) {
  badge.setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(club.league_type));
  division.setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
}

/// A goal makes its figure jump.
void showGoals(Label& figure, const QString& goals, double jump = 1.6) {
  // An empty label is being filled for the first time, so a score that stood before the bar was
  // opened does not jump.
  const bool isNews = !figure.text().isEmpty() && figure.text() != goals;
  figure.setText(goals);
  if (!isNews || jump == 1) return;
  figure.setLocalScale(jump);
  tween::scaleTo(figure, 1, 0.9).ease(ease::inBack);  // large for long enough to be seen
}

}  // namespace

void MatchBar::componentComplete() {
  SceneItem::componentComplete();
  // Only the default: whoever shows the bar elsewhere can put another action in its place, as the
  // live tactics do.
  buttonBack->ButtonClick = [] { PageManager::Instance().GoBackHistory(); };
}

void MatchBar::ShowClubs(const Zarvo::MatchClubs& clubs) {
  const auto& [home, away] = clubs;
  homeShirt->setKit(home.kit);
  awayShirt->setKit(away.kit);
  homeColour_ = colourOf(home);
  awayColour_ = colourOf(away);
  Q_EMIT coloursChanged();
  // The name is made plain before the flag is added, so that only the flag can bring markup into
  // the label.
  textHomeTeam->setText(RichText::plain(home.nameMed) + InlineFlags::getFlag(home.country));
  textAwayTeam->setText(RichText::plain(away.nameMed) + InlineFlags::getFlag(away.country));
  textHomeTeamManager->setText(managerOf(home, away));
  textAwayTeamManager->setText(managerOf(away, home));
  showLeague(home, *homeLeagueBG, *homeLeagueLabel);
  showLeague(away, *awayLeagueBG, *awayLeagueLabel);

  textHomeTeam->setColor(nameColourOf(home, away));
  textAwayTeam->setColor(nameColourOf(away, home));
}

void MatchBar::SetMatchBar(MatchController& controller, MatchCommentary& commentary) {
  controller_ = &controller;
  minuteHand_ = &commentary.minuteHand;
  ShowClubs(controller.match.clubs);
  const Zarvo::MatchReport::Forfeit* forfeit = controller.ForfeitResult();
  clock->setActive(!forfeit);
  image_Whistle->setActive(forfeit);
  // Leaves before anything is subscribed, so no later event can replace the awarded score or bring
  // the clock back.
  if (forfeit) return ShowScore(forfeit->home_score, forfeit->away_score);

  ShowMinute();
  ShowGoals();
  controller.OnTold.add(*this, [this] { ShowGoals(); });
  commentary.minuteHand.OnMoved.add(*this, [this] { ShowMinute(); });
  controller.OnNewMinute.add(*this, [this] { ShowMinute(); });
  controller.OnEndMatchAction.add(*this, [this] { ShowMinute(); });
  controller.OnCheckPlayersOnline.add(*this, [this](bool home, bool away) {
    homeOnlineIndicator->setActive(home);
    awayOnlineIndicator->setActive(away);
  });
  // Sets the whistle directly rather than through ShowMinute(), so it does not depend on
  // matchState.
  controller.OnEndMatch.add(*this, [this] {
    clock->setActive(false);
    image_Penalties->setActive(false);
    image_Whistle->setActive(true);
  });
}

void MatchBar::ShowMinute() {
  // In a clip it would lie across the players' heads.
  matchTypeDescription->setText(controller_->useMatchSequence ? QString() : controller_->matchTypeAndDescription);
  const bool isShootOut = controller_->matchState == MatchState::PENALTIES;
  const bool isOver = controller_->matchState == MatchState::ENDGAME;
  // The clock is left as it is until the match is known, but which of the symbols is seen is
  // decided regardless.
  if (controller_->isKnown) clock->SetClock(controller_->matchState, minuteHand_->Minute());
  clock->setActive(!isShootOut && !isOver);
  image_Penalties->setActive(isShootOut);
  image_Whistle->setActive(isOver);
  shootOut->setActive(isShootOut);
}

void MatchBar::ShowGoals() {
  // Told() is read only once the match is known; OnTold calls this again later.
  if (!controller_->isKnown) return;
  const auto& clubs = controller_->match.clubs;
  const auto &home = controller_->Told().clubs.at(clubs.home.id), &away = controller_->Told().clubs.at(clubs.away.id);
  shootOut->show(controller_->Told().kicks);
  // After a 2:2 with 4:3 in the shoot-out, the home label reads 2(4) and the away label (3)2. As
  // long as neither side has scored a kick, the plain score stays.
  if (home.kicksScored + away.kicksScored == 0) return ShowScore(home.goals, away.goals);
  const QString kicks = "<size=34>(%1)</size>";  // of the shoot-out, towards the middle
  const auto jumpOf = [](const auto& side) { return side.kicksScored > 0 ? 1.25 : 1; };  // it is wide, and 0 is no news
  // Both labels are written each time, but showGoals() compares the texts, so only the side whose
  // figure has changed jumps.
  showGoals(*textHomeScore, QString::number(home.goals) + kicks.arg(home.kicksScored), jumpOf(home));
  showGoals(*textAwayScore, kicks.arg(away.kicksScored) + QString::number(away.goals), jumpOf(away));
}

void MatchBar::ShowScore(int home, int away) {
  showGoals(*textHomeScore, QString::number(home));
  showGoals(*textAwayScore, QString::number(away));
}
