/*
 * Shows three training camps and sends the team to the chosen one. OnShow loads a CampsReply, and
 * the reply sets the won camp and the opening time before the camps and the offer are shown from
 * it. A tick each second words the wait anew from openAt_. The buttons carry a finished plan to
 * StartCamp, which hands it to SquadTraining.
 */
#include "training/camps/TrainingCamp_Slide.h"

#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

void TrainingCamp_Slide::OnShow() {
  tween::every(*this, 1, 1, [this] { TellWait(); });
  waiting->Load<CampsReply>([this](const CampsReply& reply) {
    wonCamp_ = reply.bonusPack ? reply.bonusPack->campId : 0;
    Q_EMIT wonCampChanged();
    // Kept as a point in time rather than as seconds left, so that TellWait can work out the rest
    // at each tick without a new reply.
    openAt_ = gameClock().unixTime() + reply.nextSeason;
    TellWait();
    reply.bonusPack ? ShowWonCamp(reply) : ShowCamps(reply);
    ShowOffer(reply);
    if (!std::exchange(isIn_, true)) SlideIn();
    return soonest({reply.offerExpiresIn, reply.nextSeason});
  });
}

void TrainingCamp_Slide::SlideIn() {
  frame->setOpacity(0);
  frame->setLocalPosition({-width(), 0});
  tween::moveXTo(*frame, 0, 0.4).ease(ease::outCirc);
  tween::fadeTo(*frame, 1, 0.2);
}

void TrainingCamp_Slide::TellWait() {
  const QString words = campsOpenIn(openAt_ - gameClock().unixTime());
  for (const TrainingCamp* camp : {campLeft, campMiddle, campRight}) camp->inactive->setText(words);
}

void TrainingCamp_Slide::ShowCamps(const CampsReply& reply) {
  int number = 0;
  for (TrainingCamp* camp : {campLeft, campMiddle, campRight}) {
    ++number;
    const CampsReply::Camp& offered = reply.camps[std::size_t(number - 1)];
    const SquadTraining::Plan plan{.camp = number, .price = offered.reducedPrice(), .boost = offered.boost};
    camp->Show(offered, [this, plan] { StartCamp(plan); });
  }
}

/// A camp out of a pack of the shop is paid for already: it stands there alone, without a price.
void TrainingCamp_Slide::ShowWonCamp(const CampsReply& reply) {
  TrainingCamp* const camps[] = {campLeft, campMiddle, campRight};
  // Camps count from 1, the array from 0: won camp 3 is camps[2], campRight.
  const auto number = std::size_t(wonCamp_ - 1);
  camps[number]->Show({.isOpen = true, .balls = reply.camps[number].balls},
                      [this, pack = *reply.bonusPack] { StartCamp({.camp = pack.campId, .bonusPack = pack.id}); });
}

void TrainingCamp_Slide::ShowOffer(CampsReply reply) {
  const qint64 seconds = reply.offerExpiresIn;
  timerHolder->setActive(seconds > 0);
  if (seconds <= 0) return;
  // The reply came by value, so ending the offer changes only this copy, which the countdown keeps
  // to show the camps at their later terms.
  reply.endOffer();
  timerCountdowner->OnCountdownEnd.set(*this, [this, afterwards = std::move(reply)](double) {
    timerHolder->setActive(false);
    ShowCamps(afterwards);
  });
  timerCountdowner->SetPreText(text("Game/Shop/Offer expires in") + " ");
  timerCountdowner->ResetSeconds(double(seconds)).Play();
}

void TrainingCamp_Slide::StartCamp(const SquadTraining::Plan& plan) {
  const auto onEnd = [](SquadTraining::Outcome outcome) {
    using enum SquadTraining::Outcome;
    // After the other outcomes the page stays as it is.
    if (outcome == Refused || outcome == NotArrived) PageManager::Instance().ReloadPage();
  };
  SquadTraining::Start(plan, {*this, onEnd});
}
