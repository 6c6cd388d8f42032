#include "match/MatchController.h"

#include "account/OwnClub.h"
#include "core/net/Refusals.h"
#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "match/MatchDescription.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "platform/motion/FrameLoop.h"

MatchController::~MatchController() {
  const bool wasLeft = !matchStats.empty() && !_matchEnded;
  if (wasLeft) sounds().generalBackGroundMusic.Play();
}

void MatchController::SetMatch(qint64 thisMatchId) {
  matchId = thisMatchId;
  askForMatch(aboutMatch("match/get-match-info"));
}

void MatchController::SetMatch(const Json& reply, qint64 thisMatchId) {
  matchId = thisMatchId;
  OnGetMatchSuccess(recordFrom<Zarvo::MatchReply>(reply));
}

void MatchController::ask(const APICallManager::Call& call, void (MatchController::*answer)(Zarvo::MatchReply)) {
  ShowCustomLoadingSpinner(true);
  const auto onReply = [=, this](const Json& reply) {
    ShowCustomLoadingSpinner(false);
    (this->*answer)(recordFrom<Zarvo::MatchReply>(reply));
  };
  const auto onFail = [this](const QString& reason) {
    ShowCustomLoadingSpinner(false);
    OnLoadFailed.raise(APICallManager::wordsOf(reason));
  };
  APICallManager::Instance().Ask(call, {*this, onReply}, {*this, onFail});
}

void MatchController::takeFlags(const Zarvo::MatchReply& told) {
  isLive_ = told.isLive.value_or(isLive_);
  canSkip = told.canSkip.value_or(canSkip);
  blockSkipOnAction = told.blockSkipOnAction.value_or(blockSkipOnAction);
}

bool MatchController::isRefused(const Zarvo::MatchReply& told) {
  isLoaded_ |= told.error.isEmpty();
  if (told.error == "match_live_server_not_available") {
    nodeErrorPopped_ = true;
    OnNodeError.raise();
    return false;
  }
  if (told.error.isEmpty() || told.match) return false;
  const Reason& reason = reasonFor(told.error);
  if (told.error != RefusalWord("another_match_live"))
    reason.isKnown() ? refuse(reason.term) : refuse();
  else
    refuse(told.isOwnClubBusy ? reason.term : "Game/Refused/opponent_busy", true);
  return true;
}

void MatchController::refuse(const char* term, bool mayTryAgain) { OnErrorMessage.raise(text(term), !mayTryAgain); }

void MatchController::OnGetMatchSuccess(Zarvo::MatchReply told) {
  if (isRefused(told) || !told.isTold) return;
  matchType = told.type;
  matchTypeAndDescription = describeMatch(told.type, told.tournament);
  isFinal = ::isFinal(told.type, told.tournament);
  firstLeg = Zarvo::goalsOf(told.firstLeg);
  if (!told.match) {
    // The match has not been started at the server.
    playNow_ = told.playNow;
    playIn_ = told.playIn;
    return ask(aboutMatch("match/play-match-live"), &MatchController::OnPlayMatchSuccess);
  }
  takeFlags(told);
  load(std::move(*told.match), true);
}

void MatchController::OnPlayMatchSuccess(Zarvo::MatchReply told) {
  if (isRefused(told) || !told.isTold) return;
  takeFlags(told);
  if (told.postMatch) postMatchData = told.postMatch;
  if (!told.match) return;

  match = std::move(*told.match);
  if (!match.IsComplete()) return refuse();
  if (playNow_)
    OnMatchAvailable.raise();
  else
    OnFinaleWait.raise(playIn_);
}

bool MatchController::take(Zarvo::Match loaded) {
  if (!loaded.IsComplete()) {
    refuse();
    return false;
  }
  begin(std::move(loaded), ::ownClub().id);
  return true;
}

void MatchController::load(Zarvo::Match loaded, bool skipIntro) {
  const bool isTold = loaded.report.forfeit || MatchMinute{}.nextIn(loaded.report);
  if (!isLive_ && !isTold) return refuse();  // it would end at once, without a goal
  if (!take(std::move(loaded))) return;
  chooseRunningType();
  if (!forfeit()) {
    ShowCustomLoadingSpinner(true);
    start(skipIntro);
  }
  tacticsLocked = true;
  (skipIntro ? OnMatchLoadSkipAnim : OnMatchLoad).raise();
}

void MatchController::chooseRunningType() {
  if (isLive_) {
    matchRunningType = MatchRunningType::LIVEMATCH;
    useMatchSequence = match.settings->liveClipsOn;
    return;
  }
  matchRunningType = MatchRunningType::RELIVE;
  actionSpeedSetting = preferences().getInt(PREF_ACTION_SPEED, 2);
  useMatchSequence = actionSpeedSetting == 4;
  startSpeedChange();
  if (forfeit()) OnMatchStart.raise();
  if (!nodeErrorPopped_) (forfeit() ? OnForfeit : OnRelive).raise();
}

void MatchController::start(bool skipIntro) {
  SoundManager& sound = SoundManager::Instance();
  Pause();
  if (matchRunningType == MatchRunningType::LIVEMATCH) connectToFeed();
  if (!skipIntro) return frameLoop().start(*this, kickOff());

  OnMatchStart.raise();
  sound.FadeOutMusic(3);
  sounds().matchBackgroundAtmosphere.Play();
}

Routine MatchController::kickOff() {
  SoundManager& sound = SoundManager::Instance();
  sound.FadeOutMusic(3);
  co_await seconds(3);
  OnMatchStart.raise();
  if (!useMatchSequence) sounds().matchKickOffWhistle.Play();  // clips have their own
  sounds().matchBackgroundAtmosphere.Play();
}

const Zarvo::PostMatch* MatchController::verdict() const {
  const auto& told = match.postMatch ? match.postMatch : postMatchData;
  return told ? &*told : nullptr;
}

const Zarvo::MatchReport::Forfeit* MatchController::forfeit() const {
  const auto& given = match.report.forfeit;
  return given && matchRunningType == MatchRunningType::RELIVE ? &*given : nullptr;
}

void MatchController::ShowCustomLoadingSpinner(bool show) {
  if (std::exchange(isPreparing_, show) != show) OnPreparingMatch.raise(show);
}

void MatchController::RunMatchEnd() {
  OnWaitingForBroadcast.raise(false);
  OnConnectionLost.raise(false);
  if (verdict()) settle(verdict()->score);
  MatchPlayback::RunMatchEnd();
  if (_con) _con->Close();
}
