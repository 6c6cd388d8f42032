#include "match_screens/first_match/FirstMatch.h"

#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "match/TutorialMatchController.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "platform/device/Preferences.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/lessons/FirstMatchReport.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

using enum TutorialEvent;

bool FirstMatch::isAhead() {
  const Zarvo::User& user = DataManager::Instance().User;
  const bool isOldHand = (!isDone(FIRST_MATCH_CHECK) && isDone(RETENTION_DAY1_ISDONE)) ||
                         user.hasGottenRetentionRewards || user.hasStartedRetentionFlow;
  if (isOldHand) {
    for (const TutorialEvent event : {FIRST_MATCH_CHECK, FIRST_MATCH_UNDERWAY_CHECK, FIRST_MATCH_DONE}) {
      markDone(event);
    }
  }
  if (isDone(FIRST_MATCH_CHECK) && isDone(FIRST_MATCH_DONE)) return false;
  markDone(FIRST_MATCH_CHECK);
  return !isDone(FIRST_MATCH_DONE);
}

bool FirstMatch::isUnderWay() { return isDone(FIRST_MATCH_UNDERWAY_CHECK); }

void FirstMatch::play(const Json& match) {
  if (!isUnderWay()) {
    markDone(FIRST_MATCH_UNDERWAY_CHECK);
    Orvane_DeltaDNA::SendTutorialEvent(3, 1, 10);
  }
  sounds().preMatchMusic.Play();
  PageManager::Instance().ShowPage(PageState::Page_MatchCenter, MatchPage{.isFirst = true, .known = match});
}

void FirstMatch::celebrate(const MatchController& match) {
  const Zarvo::PostMatch* verdict = match.Verdict();
  openModal(PostMatchModal{.earned = verdict ? *verdict : Zarvo::PostMatch(),
                           .clubs = match.match.clubs,
                           .isFirst = true,
                           .trophy = MatchType{MatchType::PreSeason}.picture()});
  Orvane_DeltaDNA::SendTutorialEvent(3, 1, 50);
  preferences().remove(TutorialMatchController::PLAYER_PREF_TUT_MATCH_TIME);
  if (!isDone(FIRST_MATCH_CHECK) || isDone(FIRST_MATCH_DONE)) return;
  const Zarvo::User& user = DataManager::Instance().User;
  if (!user.hasGottenRetentionRewards && !user.hasCompletedTutorial) FirstMatchReport::send();
  markDone(FIRST_MATCH_DONE);
}
