/*
 * Shows the next match with a running countdown, or the reason why there is none. Show() stores
 * the match in next_, and ShowOpponent() and UpdateCounters() read it without asking whether it is
 * there, so they may run only when it is. ShowOwnClub() does ask, and can be called again once
 * newer data about the club arrives.
 */
#include "home/NextMatchBox.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "records/clubColour.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/timeToMatch.h"

void NextMatchBox::Show(const HubReply& reply) {
  // Has to come before next_ changes and before the early return: a clock left running would call
  // UpdateCounters() on an empty next_.
  tweens().cancelCalls(*this);  // the clock of the match before
  next_ = reply.nextMatch;
  match->setActive(next_.has_value());
  noMatch->setActive(!next_);
  ShowOwnClub();
  // A club without a league plays the world tour.
  btnKickoff->setActive(next_ || reply.leagueStatus == LeagueStatus::NOT_ENTERED);
  btnKickoff->labelText->setTerm(next_ ? "Matches/NextMatch/GoToMatch" : "Matches/NextMatch/NextMatch");
  btnKickoff->ButtonClick = wayTo(PageState::Page_Next_Match);
  if (!next_) return noMatch->setText(reply.whyNoMatches());
  ShowOpponent();
  matchTypeLabel->setText("<uppercase>" + next_->matchType.name());

  // With 120 seconds to begin the match and 300 until it starts, the clock runs to the 120.
  endsAt_ = gameClock().unixTime() + next_->secondsLeft();
  UpdateCounters();
  if (!next_->isScripted) tween::every(*this, 1, 1, [this] { UpdateCounters(); });
}

void NextMatchBox::ShowOwnClub() {
  // The kit chosen for this match goes before the club's usual one.
  const Zarvo::ClubKit kit = next_ && next_->ownKit ? *next_->ownKit : ownKit();
  ownTeam->showOwn(kit);
  ownShirt->setKit(kit);
  ownClub->setPlainText(::ownClub().name);  // as the opponent's, in full
  ownManager->setPlainText(::ownClub().managerName);
}

void NextMatchBox::ShowOpponent() {
  rivals->showRivals(next_->opponentKit, next_->opponent);
  nextMatchShirt->setKit(next_->opponentKit);
  matchOpponent->setPlainText(next_->opponent);
  matchOpponentUser->setPlainText(next_->opponentManager);
  rival_ = colourOf(next_->opponentKit);
  Q_EMIT rivalChanged();
}

void NextMatchBox::UpdateCounters() {
  // Cleared first because the live case below sets only the countdown and would leave old words
  // beside it.
  countdownWords->setText({});
  if (next_->isScripted) {
    matchCountdown->setText({});
    return countdownWords->setTerm("Matches/NextMatch/NextMatch");
  }
  const qint64 seconds = endsAt_ - gameClock().unixTime();
  const bool isOpen = !isLongOver(seconds);
  // A match counts as live only until its time is long over, even if the last reply still says so.
  if (next_->isLive && isOpen) return matchCountdown->setTerm("Matches/Live");
  const QString words = text(next_->countdownTerm());
  const bool hasTime = words.contains("[countdown]") || next_->matchType.is(MatchType::ChampionsLeague);
  // The time is left out only while the match is open and its words have no place for one. Once it
  // is long over, the seconds are passed on in any case.
  const TimeToMatch told = timeToMatch(words, isOpen && !hasTime ? std::nullopt : std::optional(seconds));
  countdownWords->setText(told.words);
  matchCountdown->setText(told.time);
}
