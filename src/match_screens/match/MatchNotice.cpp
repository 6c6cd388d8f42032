#include "match_screens/match/MatchNotice.h"

#include "platform/Translations.h"

void MatchNotice::set(State state, bool isSo) {
  if (isSo)
    states_.insert(state);
  else
    states_.erase(state);
  show();
}

void MatchNotice::showFailure(const QString& reason) {
  reason_ = reason;
  set(State::Failed, true);
}

void MatchNotice::flash(const QString& text) {
  endFlash();
  flash_ = text;
  show();
  tween::after(*this, flashTime, [this] { endFlash(); });
}

void MatchNotice::endFlash() {
  tweens().cancelCalls(*this);
  flash_.clear();
  show();
}

/// They run behind the words for as long as the match is being prepared.
void MatchNotice::showDots(int count) {
  constexpr double pause = 0.5;  // seconds
  constexpr int most = 3;
  loadingDots->setText(QString(count, '.'));
  tween::after(*loadingDots, pause, [this, next = count % most + 1] { showDots(next); });
}

void MatchNotice::show() {
  static constexpr std::array terms{"Matches/Forfeit", "Matches/Preparing match", "Matches/Connecting to match",
                                    "Matches/Connection to match lost"};
  setActive(!states_.empty() || !flash_.isEmpty());
  const bool hasFailed = states_.contains(State::Failed);
  again->setActive(hasFailed || states_.contains(State::Lost));
  again->SetLabel(text(hasFailed ? "Game/Retry" : "Misc/Refresh"));
  const bool isPreparing = flash_.isEmpty() && !states_.empty() && *states_.rbegin() == State::Preparing;
  if (isPreparing && !loadingDots->isActive()) showDots(1);
  if (!isPreparing) tweens().cancelCalls(*loadingDots);
  loadingDots->setActive(isPreparing);
  if (!flash_.isEmpty()) return words->setText(flash_);
  if (states_.empty()) return;
  const State last = *states_.rbegin();
  words->setText(last == State::Failed ? reason_ : text(terms[std::size_t(last)]));
}
