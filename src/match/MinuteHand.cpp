#include "match/MinuteHand.h"

#include "platform/motion/FrameLoop.h"

MinuteHand::MinuteHand(MatchController& match) : match_(match) {
  match.OnNewMinute.add(*this, [this] { Follow(); });
  match.OnMatchSlideCatchup.add(*this, [this] { CatchUp(); });
  match.OnMatchAction.add(*this, [this](const MatchAction& action) {
    if (action.effect != MatchEffect::NONE) CatchUp();
  });
  frameLoop().eachFrame(*this, [this] { Follow(); });
}

void MinuteHand::Follow() {
  constexpr double shortest = 0.7;  // seconds
  constexpr int latest = 2;         // minutes; then it moves on whatever is in the air
  const int now = match_.currentMinute;
  const bool isLesson = match_.matchRunningType == MatchRunningType::TUTORIALMATCH;  // it waits for its minute
  if (!match_.useMatchSequence || !isPlayOpen || isLesson || now < minute_) return MoveTo(now);
  const bool isDue = now > minute_ && gameClock().hasReached(movedAt_ + shortest);
  if (isDue && (isPlayOpen() || now - minute_ > latest)) MoveTo(minute_ + 1);
}

void MinuteHand::CatchUp() { MoveTo(match_.currentMinute); }

void MinuteHand::MoveTo(int minute) {
  if (std::exchange(minute_, minute) == minute) return;
  movedAt_ = gameClock().time();
  OnMoved.raise();
}
