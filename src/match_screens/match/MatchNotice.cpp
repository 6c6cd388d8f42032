#include "match_screens/match/MatchNotice.h"

#include "platform/Translations.h"

void MatchNotice::Set(State state, bool isSo) {
  if (isSo)
    states_.insert(state);
  else
    states_.erase(state);
  show();
}

void MatchNotice::ShowFailure(const QString& reason) {
  reason_ = reason;
  Set(State::Failed, true);
}

void MatchNotice::Flash(const QString& text) {
  EndFlash();
  flash_ = text;
  show();
  tween::after(*this, flashTime, [this] { EndFlash(); });
}

void MatchNotice::EndFlash() {
  tweens().cancelCalls(*this);
  flash_.clear();
  show();
}

void MatchNotice::show() {
  static constexpr std::array terms{"Matches/Forfeit", "Matches/Preparing match", "Matches/Connecting to match",
                                    "Matches/Connection to match lost"};
  setActive(!states_.empty() || !flash_.isEmpty());
  again->setActive(states_.contains(State::Lost) || states_.contains(State::Failed));
  if (!flash_.isEmpty()) return words->setText(flash_);
  if (states_.empty()) return;
  const State last = *states_.rbegin();
  words->setText(last == State::Failed ? reason_ : text(terms[std::size_t(last)]));
}
