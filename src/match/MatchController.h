#pragma once

#include <set>

#include "core/net/APICallManager.h"
#include "core/net/LiveMatchConnection.h"
#include "match/MatchOrder.h"
#include "match/MatchPlayback.h"
#include "platform/Callback.h"
#include "platform/device/ScreenStaysOn.h"
#include "records/MatchReply.h"

/// The match of the match page: loads it from the game server and plays it back, live as the server tells it or from
/// the report of a match that is over. The screens read its fields and listen to its events; it knows none of them.
class MatchController : public MatchPlayback {
 public:
  /// Why the rest of a live match cannot be skipped, or what has become of the orders.
  enum class MatchSkip { BOTHONLINE, BOOSTERORSUB, NOTSTARTER, ORDERINPROGRESS, ORDERTOOLATE };

  ~MatchController() override;

  virtual void SetMatch(qint64 thisMatchId);
  /// With the get-match-info reply that the page was opened with.
  void SetMatch(const Json& reply, qint64 thisMatchId);
  /// Starts the match that OnMatchAvailable has announced.
  virtual void SetMatchData() { Load(std::move(match), false); }

  /// Either all orders take effect with the next minute, or none does and the user is told why. Until then further
  /// orders are locked.
  virtual void GiveOrders(const std::vector<MatchOrder>& orders, Callback<bool> onAnswer);
  /// Not before he knows how it stands: the order would be for another team.
  bool CanChangeTeam() const { return !tacticsLocked && !AreOrdersOver() && IsTeamTold(); }
  /// Whatever is ordered now comes too late.
  bool AreOrdersOver() const { return isPlayedOut_ || matchState == MatchState::PENALTIES; }
  void SkipdMatch();
  /// After a booster or a substitution of his own the user has to watch the match to its end.
  bool IsSkipForfeited() const { return blockSkipOnAction && (boostUsed || subs < 2); }
  /// To be called when the device has no network.
  void OnDeviceNetworkDisconnect();
  /// Everything that the live server tells, one message a frame.
  void LiveConnectionOnMessage(const Json& message);

  /// What the server says of a match that is over: ratings, possession, the man of the match. Null when it said
  /// nothing.
  const Zarvo::PostMatch* Verdict() const;
  /// Null when the match is or was played.
  const Zarvo::MatchReport::Forfeit* ForfeitResult() const;
  /// Something is shown of which the server doesn't know: the live minute lasts so many seconds longer.
  void Prolong(double seconds) { minuteEndsAt_ += seconds; }
  bool IsSubscribed() const { return subscription_.has_value(); }

  qint64 matchId = 0;
  QString matchTypeAndDescription;
  bool isFinal = false;  // the winner gets the trophy
  bool canSkip = false;
  bool blockSkipOnAction = false;
  std::optional<Zarvo::PostMatch> postMatchData;
  bool tacticsLocked = false;  // changes to the own team, until a live minute in which they count

  Event<> OnMatchAvailable;
  Event<qint64> OnFinaleWait;  // with the seconds until kick-off
  Event<> OnMatchLoad;         // begins with the opening animation
  Event<> OnMatchLoadSkipAnim;
  Event<> OnRelive;
  Event<> OnForfeit;
  Event<> OnNodeError;  // the live server cannot be reached by the game server
  Event<MatchSkip> OnLiveActionError;
  Event<bool, bool> OnCheckPlayersOnline;  // home, away
  Event<const QString&> OnMatchTextShow;   // in place of a line of commentary
  Event<> OnOrdersOver;                    // whatever is planned comes too late from now on
  Event<> OnMatchSlideCatchup;             // the minutes so far were counted without showing their commentary
  /// A live match doesn't begin. Carries what it waits for and the state of the connection, for the log.
  Event<const QString&, const QString&> OnStall;

  // What the page is to show or, with false, to hide.
  Event<bool> OnPreparingMatch;
  Event<bool> OnWaitingForBroadcast;
  Event<bool> OnConnectionLost;
  /// The server did not answer, and why.
  Event<const QString&> OnLoadFailed;
  /// A text, and whether the match cannot be shown at all.
  Event<const QString&, bool> OnErrorMessage;

 protected:
  virtual void OnGetMatchSuccess(Zarvo::MatchReply told);
  void AskForMatch(const APICallManager::Call& call) { Ask(call, &MatchController::OnGetMatchSuccess); }
  /// Makes it the match that is played; false for one that cannot be read.
  bool Take(Zarvo::Match loaded);
  APICallManager::Call AboutMatch(const char* path) const { return {path, {{"match_id", QString::number(matchId)}}}; }
  Routine KickOff();
  void ShowPast(std::optional<MatchMinute> end = {});
  void Advance() override;
  void RunMatchEnd() override;

 private:
  void Ask(const APICallManager::Call& call, void (MatchController::*answer)(Zarvo::MatchReply));
  void OnPlayMatchSuccess(Zarvo::MatchReply told);
  void TakeFlags(const Zarvo::MatchReply& told);
  /// Then the reason is told. That the live server is down is told, too, but the match can be watched.
  bool IsRefused(const Zarvo::MatchReply& told);
  void Refuse(const char* term = "Game/Error/Match could not be found", bool mayTryAgain = false);

  void Load(Zarvo::Match loaded, bool skipIntro);
  void ChooseRunningType();
  void Start(bool skipIntro);
  void ShowCustomLoadingSpinner(bool show);

  void ConnectToFeed();
  void HearWhistle(const MatchAction& action);
  void EndOrders();
  bool IsLastForSure(const MatchMinute& minute);
  Routine WatchForStall();
  QString DescribeConnection() const;
  void ComeBack(double secondsAway);
  void ConnectAnew();
  bool IsFarBehind() const;
  bool IsStillReading() const;
  void Apply(const Json& message);
  void JoinLate();
  void PlayLive(const MatchMinute& minute, bool isNew);
  bool HasOpenOrders() const;
  void AwaitReport();
  void LookForOrders();
  void SettleOrders(bool areDone);

  ScreenStaysOn screenStaysOn_;
  bool isLive_ = false;
  bool playNow_ = false;
  qint64 playIn_ = 0;
  bool nodeErrorPopped_ = false;
  bool isPreparing_ = false;
  bool homeOnline_ = false, awayOnline_ = false;
  bool isLoaded_ = false;                                       // from the game server
  std::unique_ptr<OrvaneConnection::LiveMatchConnection> _con;  // of a live match
  std::optional<QString> subscription_;                         // as the live server has confirmed it
  bool isCut_ = false;                                          // from the live server
  std::optional<Owner> asked_;                                  // while the answer to the last orders may come
  Callback<bool> onOrdersSettled_;
  bool areOrdersHeard_ = false;  // the last ones: the match was paused for them
  bool wasDeaf_ = false;         // since then: without the live line one doesn't hear of the pause
  int untilPause_ = 0;           // minutes that may still come before the match pauses for the last orders
  std::deque<Json> liveStack_;
  int longestMinute_ = 0;        // so far, in milliseconds: a match that is played fast isn't read at leisure
  double readAt_ = 0;            // the line on show, by the game's clock
  double minuteEndsAt_ = 0;      // as long as the server says that it lasts
  bool isWhistled_ = false;      // at the end of this minute
  bool isPlayedOut_ = false;     // no minute comes before the end or the penalties
  std::set<MatchMinute> heard_;  // live
};
