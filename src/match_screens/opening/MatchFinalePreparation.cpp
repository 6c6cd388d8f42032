#include "match_screens/opening/MatchFinalePreparation.h"

#include "core/util/DateAndTimeHelper.h"
#include "platform/motion/FrameLoop.h"

static constexpr auto countDown = "count down";

void MatchFinalePreparation::SetupFinale(const Zarvo::MatchClubs& clubs, qint64 timeToStart, qint64 matchID,
                                         MatchController& controller) {
  setActive(true);
  club1tShirtModel->SetShirt(clubs.home.kit.value_or(Zarvo::ClubKit::ReturnDefault()));
  club2tShirtModel->SetShirt(clubs.away.kit.value_or(Zarvo::ClubKit::ReturnDefault()));
  club1->Show(clubs.home, false);
  club2->Show(clubs.away, false);
  _matchID = matchID;
  tweens().cancelCalls(*this, countDown);
  timerLabel->setText({});
  if (timeToStart == noTime) return;
  startsAt_ = gameClock().unixTime() + timeToStart;
  // The first look comes after a second: a server that still says "now" is not asked without a pause.
  timerLabel->setText(DateAndTimeHelper::SecondsToHours(timeToStart));
  tween::every(
      *this, 1, 1, [this, &controller] { CountDown(controller); }, countDown);
}

void MatchFinalePreparation::CountDown(MatchController& controller) {
  const qint64 left = startsAt_ - gameClock().unixTime();
  timerLabel->setText(DateAndTimeHelper::SecondsToHours(qMax<qint64>(0, left)));
  if (left > 0) return;
  tweens().cancelCalls(*this, countDown);
  controller.SetMatch(_matchID);
}
