/*
 * Offers the buttons that fit the kind of match and passes their taps on to its controller.
 * OnData() decides once which buttons exist for this match; ShowWhatCanBeDone() then decides in
 * each frame which of them can be pressed. The events at the end of the match take buttons away
 * again.
 */
#include "match_screens/match/MatchButtons.h"

#include "account/PlayerPrefsHelper.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "ui/chrome/PageAssistantButton.h"
#include "ui/modals/Messages.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/PageManager.h"

void MatchButtons::OnData(MatchController& controller) {
  controller_ = &controller;
  setActive(true);
  const bool isLive = controller.matchRunningType == MatchRunningType::LIVEMATCH;
  // A forfeited match has no course to replay, so it gets neither an end button nor a choice of
  // speed.
  const bool isReplay = controller.matchRunningType == MatchRunningType::RELIVE && !controller.ForfeitResult();
  factsButton->setActive(!controller.ForfeitResult());
  if (controller.matchRunningType != MatchRunningType::TUTORIALMATCH) {
    helpButton->SetupFor(PageState::Page_MatchCenter, Slide::SlideState::EMPTY_IGNORE);
  }
  tacticsButton->setActive(isLive && controller.IsMyTeamPlaying() && controller.matchState != MatchState::PENALTIES);
  skipButton->setActive(isLive && controller.canSkip);
  endButton->setActive(isReplay);
  speedBtn->setActive(isReplay);
  ShowSpeed(controller.actionSpeedSetting);

  factsButton->ButtonClick = [] { PageManager::Instance().GoToSlide(1, true); };
  skipButton->ButtonClick = [this] { SkipButtonPress(); };
  endButton->ButtonClick = [this] { EndReplay(); };
  speedBtn->ButtonClick = [this] { ChangeSpeed(); };
  for (Event<>* end : {&controller.OnOrdersOver, &controller.OnPenaltiesStarted}) {
    // Nothing here shows the button again, so once orders are over it stays away until the next
    // OnData().
    end->add(*this, [this] { tacticsButton->setActive(false); });
  }
  controller.OnEndMatch.add(*this, [this] {
    // The answer to the skip question is tied to this owner and goes with it, so a late yes cannot
    // skip a match that has ended.
    question_.reset();
    setActive(false);
  });
  eachFrame([this] { ShowWhatCanBeDone(); });
}

void MatchButtons::ShowWhatCanBeDone() {
  factsButton->SetInteractable(!PageManager::IsSlidingBlocked());
  tacticsButton->SetInteractable(controller_->CanChangeTeam());
  skipButton->SetInteractable(!controller_->tacticsLocked);
  // A forfeited skip only looks disabled. It can still be pressed, so that the user is told the
  // reason.
  skipButton->setOpacity(controller_->IsSkipForfeited() || controller_->tacticsLocked ? 0.5 : 1);
  speedBtn->SetInteractable(!controller_->settingMatchSpeed);
  textPanel->setActive(speedBtn->isActive() && controller_->settingMatchSpeed);
}

void MatchButtons::SkipButtonPress() {
  constexpr auto firstSkip = PlayerPrefsEvent::AFTER_TUT_FIRST_SKIP_MATCH_CLICK;
  // SkipdMatch() tells the user why.
  if (controller_->IsSkipForfeited() || PlayerPrefsHelper::IsComplete(firstSkip)) return controller_->SkipdMatch();
  question_ = std::make_unique<Owner>();
  const auto skip = [this] {
    // Marked only on a yes: whoever declines is asked again next time.
    PlayerPrefsHelper::MarkAsComplete(firstSkip);
    sounds().matchFullTimeWhistle.Play();
    controller_->SkipdMatch();
  };
  ModalConfig::PopConfirmModal("Matches/confirm_skipmatch", {*question_, skip});
}

void MatchButtons::EndReplay() {
  controller_->EndMatch();
  sounds().matchFullTimeWhistle.Play();
}

void MatchButtons::ChangeSpeed() {
  // One change of speed must be through before the next is asked for; the button is disabled only
  // from the next frame on.
  if (controller_->settingMatchSpeed) return;
  ShowSpeed(controller_->ChangeMatchSpeed());
}

void MatchButtons::ShowSpeed(int speed) {
  speed_ = speed;
  Q_EMIT speedChanged();
}
