#include "match_screens/match/Match_Slide.h"

#include "account/OwnClub.h"
#include "app/UntoldMatch.h"
#include "core/config/Config.h"
#include "core/net/APICallManager.h"
#include "match_screens/first_match/FirstMatch.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "match_screens/live_tactics/LiveTactics_ModalContent.h"
#include "match_screens/newsOf.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

void Match_Slide::OnData(MatchController& controller, MatchCommentary& commentary, MatchBoosters& boosters) {
  controller_ = &controller;
  running_ = &boosters;
  PageManager::Instance().burgerMenu->TurnLiveMatchOff();
  buttons->OnData(controller);
  if (controller.ForfeitResult()) return;

  if (Config::DEBUG()) minutes->follow(controller);
  this->commentary->setActive(true);
  buttons->tacticsButton->ButtonClick = [&controller, &commentary] {
    if (controller.CanChangeTeam()) openModal(LiveTacticsModal{.match = &controller, .commentary = &commentary});
  };
  this->boosters->OnData(controller, boosters);
  rendertexture->shineOf = [this](const ClipPart& part) {
    const Zarvo::MatchPlayer* player = controller_->match.clubs.FindPlayer(part.player->id);
    return player ? this->boosters->ShineOf(*player, part.club) : QColor();
  };
  rendertexture->notes = {homeNotes->rows, awayNotes->rows};
  rendertexture->buttons = buttons;
  commentary.minuteHand.isPlayOpen = [this] { return rendertexture->isPlayOpen(); };
  rendertexture->OnDelay.add(*this, [&controller](double seconds) { controller.Prolong(seconds); });
  rendertexture->OnBallMoved.add(*this, [this](const BallZone& ball) { LightUp(ball.name()); });
  rendertexture->OnSecondLook.add(*this, [this, &controller, &commentary](double seconds) {
    controller.Prolong(seconds);
    commentary.effectsPresenter.EndEffect();
    tween::after(*this, Wipe::takes, [this] { confetti->ClearEmission(); });
  });
  effects->OnData(commentary.effectsPresenter);
  commentary.OnLine.add(*this, [this](const MatchCommentary::Line& line) { this->commentary->ShowLine(line); });
  controller.OnTold.add(*this, [this] { ShowNotes(); });
  boosters.OnBegin.add(*this, [this](const auto&) { ShowNotes(); });
  boosters.OnOver.add(*this, [this](const auto&) { ShowNotes(); });
  controller.OnMatchAction.add(*this, [this](const MatchAction& action) { OnMatchAction(action); });
  controller.OnNewMinute.add(*this, [this, &controller] {
    if (!controller.useMatchSequence) return;
    // Between two kicks of a shoot-out the ball rests.
    if (controller.matchState == MatchState::PENALTIES) return rendertexture->showGreeting();
    if (!controller.IsBallAtRest()) rendertexture->rollBall();
  });
  controller.OnMatchSlideCatchup.add(*this, [this, &controller] {
    if (controller.useMatchSequence) ComeIn();
  });
  controller.OnEndMatch.add(*this, [this] { OnMatchEnd(); });
  eachFrame([this, &commentary] {
    // Nothing is drawn while the pitch can't be seen.
    rendertexture->isCovered = isBehindOpening || Modal::Instance().IsVisible() || !IsCurrentSlide();
    if (PageManager::Instance().IsCovered()) commentary.effectsPresenter.EndEffectInstant();
  });
}

void Match_Slide::ComeIn() {
  if (!controller_->IsBallAtRest()) return rendertexture->showQuietPlay();
  const MatchAction& missed = controller_->Missed();
  const Zarvo::MatchClubs& clubs = controller_->match.clubs;
  const bool isGoal = missed.effect == MatchEffect::GOAL && controller_->matchState != MatchState::PENALTIES;
  const Zarvo::MatchClub& scorers = missed.actionClub == clubs.home.id ? clubs.home : clubs.away;
  rendertexture->showRest(missed, isGoal ? &scorers : nullptr);
}

void Match_Slide::OnMatchAction(const MatchAction& action) {
  if (!controller_->useMatchSequence) {
    rendertexture->clear();
  } else if (!ClipViewer::CanShow(action) && !rendertexture->hasImage()) {
    rendertexture->showQuietPlay();            // what has no clip of its own is told while the ball goes round
  } else if (controller_->EndsHalf(action)) {  // the ball rests until the next minute, or from now on
    rendertexture->showGreeting(action.effect == MatchEffect::REFBLOW ? controller_->Leader() : nullptr);
  }
  const bool hasOwnScored = action.effect == MatchEffect::GOAL && controller_->matchState != MatchState::PENALTIES &&
                            controller_->IsMyTeamPlaying() && action.actionClub == controller_->MyTeam().id;
  if (hasOwnScored) confetti->StartEmission();
  figures->showPlayers(action, controller_->match.clubs,
                       [this](const auto& player, qint64 club) { return boosters->ShineOf(player, club); });
  // Nobody sees them behind a clip.
  for (SceneItem* part : {static_cast<SceneItem*>(figures), flashes}) part->setActive(!controller_->useMatchSequence);
  if (!controller_->useMatchSequence) LightUp(action.fieldhl);  // else one sees where the ball is
}

void Match_Slide::LightUp(const QString& zone) {
  const bool isShootOut = controller_->matchState == MatchState::PENALTIES;
  const QString sameGoal = zone.startsWith('a') ? "a1" : "h5";  // whoever kicks
  commentary->DoEffects(isShootOut ? sameGoal : zone, controller_->match.clubs);
}

void Match_Slide::ShowNotes() {
  homeNotes->show(*controller_, controller_->match.clubs.home.id, running_->RunningCards());
  awayNotes->show(*controller_, controller_->match.clubs.away.id, running_->RunningCards());
}

void Match_Slide::OnMatchEnd() {
  ShowNotes();
  rendertexture->showGreeting(controller_->Leader());
  for (SceneItem* part : {static_cast<SceneItem*>(figures), flashes}) part->setActive(false);
  commentary->setActive(false);
  if (controller_->matchRunningType == MatchRunningType::TUTORIALMATCH) return FirstMatch::celebrate(*controller_);
  const Zarvo::PostMatch* earned = newsOf(*controller_);
  if (!controller_->IsMyTeamPlaying() || !earned) return UntoldMatch::end(controller_->matchId);
  const bool isLadder = controller_->matchType.is(MatchType::Ladder);
  openOnce(PostMatchModal{.earned = *earned,
                          .clubs = controller_->match.clubs,
                          .isLadder = isLadder,
                          .trophy = controller_->isFinal ? controller_->matchType.picture() : "",
                          .firstLeg = controller_->firstLeg,
                          .cheered = rendertexture->inTheMiddle(),
                          .untold = controller_->matchId});
  // The reply brings the new balance.
  const auto onReply = [](const Json&) {
    if (auto* earnings = Modal::Instance().Find<PostMatch_ModalContent>()) earnings->FlyBabyFly();
  };
  APICallManager::Instance().Ask({"user/session-info"}, {*this, onReply});
}
