/*
 * Fetches a match, decides whether it is followed live or replayed, and starts and ends it. A
 * reply with a match goes through the flags into Load; one without leads to a second request that
 * starts the match at the server, after which the listeners are told to begin or to wait. Load
 * takes the match over, chooses the running type and then starts it, in that order, since each
 * step reads what the one before has set. Errors of either reply pass through IsRefused first.
 */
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
  // Somebody who leaves in the middle gets the menu's music back, which the start of the match had
  // faded out.
  const bool wasLeft = !matchStats.empty() && !_matchEnded;
  if (wasLeft) sounds().generalBackGroundMusic.Play();
}

void MatchController::SetMatch(qint64 thisMatchId) {
  matchId = thisMatchId;
  AskForMatch(AboutMatch("match/get-match-info"));
}

// For a reply that is already at hand: it takes the same way as a fetched one, without a request.
void MatchController::SetMatch(const Json& reply, qint64 thisMatchId) {
  matchId = thisMatchId;
  OnGetMatchSuccess(recordFrom<Zarvo::MatchReply>(reply));
}

void MatchController::Ask(const APICallManager::Call& call, void (MatchController::*answer)(Zarvo::MatchReply)) {
  ShowCustomLoadingSpinner(true);
  const auto onReply = [=, this](const Json& reply) {
    // Hidden before the answer is handled, because that may send the next request and show the
    // spinner again.
    ShowCustomLoadingSpinner(false);
    (this->*answer)(recordFrom<Zarvo::MatchReply>(reply));
  };
  const auto onFail = [this](const QString& reason) {
    ShowCustomLoadingSpinner(false);
    OnLoadFailed.raise(APICallManager::WordsOf(reason));
  };
  APICallManager::Instance().Ask(call, {*this, onReply}, {*this, onFail});
}

// A flag that the reply leaves out keeps its former value, so the second reply needs to name just
// what has changed.
void MatchController::TakeFlags(const Zarvo::MatchReply& told) {
  isLive_ = told.isLive.value_or(isLive_);
  canSkip = told.canSkip.value_or(canSkip);
  blockSkipOnAction = told.blockSkipOnAction.value_or(blockSkipOnAction);
}

// True ends the handling of the reply. An unavailable live server is announced but isn't a
// refusal, and an error that comes with a match is passed over, so in both cases the caller goes
// on.
bool MatchController::IsRefused(const Zarvo::MatchReply& told) {
  isLoaded_ |= told.error.isEmpty();
  if (told.error == "match_live_server_not_available") {
    nodeErrorPopped_ = true;
    OnNodeError.raise();
    return false;
  }
  if (told.error.isEmpty() || told.match) return false;
  const Reason& reason = reasonFor(told.error);
  // If another match is in the way, it matters whose: the own club's gives the reason's own words,
  // the opponent's a different text that allows another try.
  if (told.error != RefusalWord("another_match_live"))
    reason.isKnown() ? Refuse(reason.term) : Refuse();
  else
    Refuse(told.isOwnClubBusy ? reason.term : "Game/Refused/opponent_busy", true);
  return true;
}

void MatchController::Refuse(const char* term, bool mayTryAgain) { OnErrorMessage.raise(text(term), !mayTryAgain); }

void MatchController::OnGetMatchSuccess(Zarvo::MatchReply told) {
  if (IsRefused(told) || !told.isTold) return;
  matchType = told.type;
  matchTypeAndDescription = describeMatch(told.type, told.tournament);
  isFinal = ::isFinal(told.type, told.tournament);
  firstLeg = Zarvo::goalsOf(told.firstLeg);
  if (!told.match) {
    // The match has not been started at the server.
    playNow_ = told.playNow;
    playIn_ = told.playIn;
    return Ask(AboutMatch("match/play-match-live"), &MatchController::OnPlayMatchSuccess);
  }
  // Has to precede Load, which reads isLive_ to tell a live match from a replay.
  TakeFlags(told);
  Load(std::move(*told.match), true);
}

void MatchController::OnPlayMatchSuccess(Zarvo::MatchReply told) {
  if (IsRefused(told) || !told.isTold) return;
  TakeFlags(told);
  // A reply without a verdict doesn't erase one that came earlier.
  if (told.postMatch) postMatchData = told.postMatch;
  if (!told.match) return;

  match = std::move(*told.match);
  if (!match.IsComplete()) return Refuse();
  if (playNow_)
    OnMatchAvailable.raise();
  else
    OnFinaleWait.raise(playIn_);
}

bool MatchController::Take(Zarvo::Match loaded) {
  if (!loaded.IsComplete()) {
    Refuse();
    return false;
  }
  Begin(std::move(loaded), ::ownClub().id);
  return true;
}

void MatchController::Load(Zarvo::Match loaded, bool skipIntro) {
  // Worked out before the match is moved away below. A forfeit has no minutes to tell but can
  // still be replayed.
  const bool isTold = loaded.report.forfeit || MatchMinute{}.nextIn(loaded.report);
  if (!isLive_ && !isTold) return Refuse();  // it would end at once, without a goal
  if (!Take(std::move(loaded))) return;
  // Needs the match in place for its settings, and must come before ForfeitResult, which depends
  // on the running type.
  ChooseRunningType();
  // False just for a live match that is entered without the intro.
  isKnown = !isLive_ || !skipIntro;
  if (!ForfeitResult()) {
    ShowCustomLoadingSpinner(true);
    Start(skipIntro);
  }
  tacticsLocked = true;
  (skipIntro ? OnMatchLoadSkipAnim : OnMatchLoad).raise();
}

void MatchController::ChooseRunningType() {
  if (isLive_) {
    matchRunningType = MatchRunningType::LIVEMATCH;
    useMatchSequence = match.settings->liveClipsOn;
    return;
  }
  matchRunningType = MatchRunningType::RELIVE;
  // Speeds 1 to 3 replay lines of text; 4 stands for clips, and 2 is taken if nothing was chosen.
  actionSpeedSetting = preferences().getInt(PREF_ACTION_SPEED, 2);
  useMatchSequence = actionSpeedSetting == 4;
  StartSpeedChange();
  // Load doesn't call Start for a forfeit, so the start is announced here instead.
  if (ForfeitResult()) OnMatchStart.raise();
  // After the message about the live server no second notice is raised on top of it.
  if (!nodeErrorPopped_) (ForfeitResult() ? OnForfeit : OnRelive).raise();
}

void MatchController::Start(bool skipIntro) {
  SoundManager& sound = SoundManager::Instance();
  Pause();
  if (matchRunningType == MatchRunningType::LIVEMATCH) ConnectToFeed();
  // The intro's way ends here; KickOff raises the start itself once the music has faded.
  if (!skipIntro) return frameLoop().start(*this, KickOff());

  OnMatchStart.raise();
  sound.FadeOutMusic(3);
  sounds().matchBackgroundAtmosphere.Play();
}

Routine MatchController::KickOff() {
  SoundManager& sound = SoundManager::Instance();
  sound.FadeOutMusic(3);
  // Waits as long as the fade lasts, so the whistle and the crowd don't sound over the music.
  co_await seconds(3);
  OnMatchStart.raise();
  if (!useMatchSequence) sounds().matchKickOffWhistle.Play();  // clips have their own
  sounds().matchBackgroundAtmosphere.Play();
}

// The verdict inside the match comes before the one from a reply. The pointer leads into this
// object and is good until either is replaced; null means that none has been told.
const Zarvo::PostMatch* MatchController::Verdict() const {
  const auto& told = match.postMatch ? match.postMatch : postMatchData;
  return told ? &*told : nullptr;
}

// Null for a live match even if its report holds a forfeit.
const Zarvo::MatchReport::Forfeit* MatchController::ForfeitResult() const {
  const auto& given = match.report.forfeit;
  return given && matchRunningType == MatchRunningType::RELIVE ? &*given : nullptr;
}

void MatchController::ShowCustomLoadingSpinner(bool show) {
  // Raised on a change alone, so repeated calls with the same value go unnoticed by listeners.
  if (std::exchange(isPreparing_, show) != show) OnPreparingMatch.raise(show);
}

void MatchController::RunMatchEnd() {
  ShowCustomLoadingSpinner(false);
  OnWaitingForBroadcast.raise(false);
  OnConnectionLost.raise(false);
  // The server's score is settled before the playback ends, so what follows the end sees the final
  // result.
  if (Verdict()) Settle(Verdict()->score);
  MatchPlayback::RunMatchEnd();
  if (_con) _con->Close();
}
