#pragma once

#include <set>

#include "core/net/LiveMatchConnection.h"
#include "match/MatchOrder.h"
#include "match/MatchPlayback.h"
#include "platform/Callback.h"
#include "platform/device/ScreenStaysOn.h"

/// The match of the match page: loads it from the game server and plays it back, live as the server tells it or from
/// the report of a match that is over. The screens read its fields and listen to its events; it knows none of them.
class MatchController : public MatchPlayback {
 public:
  /// Why the rest of a live match cannot be skipped.
  enum class MatchSkip { BOTHONLINE, BOOSTERORSUB, NOTSTARTER, ORDERINPROGRESS };

  static constexpr double reloadTime = 20;  // seconds without an answer, after which the page loads the match again

  ~MatchController() override;

  virtual void SetMatch(qint64 thisMatchId);
  /// With the get-match-info reply that the page was opened with.
  void SetMatch(const Json& reply, qint64 thisMatchId);
  /// Starts the match that OnMatchAvailable has announced.
  virtual void SetMatchData() { load(matchData_, false); }

  /// All count as of the next minute, or none does and the reason is told. Tactics are locked until then.
  virtual void GiveOrders(const std::vector<MatchOrder>& orders, Callback<bool> onAnswer);
  void SkipdMatch();
  void ShowCustomLoadingSpinner(bool show);
  /// The sounds of a clip, at the clip's volume, when it has come to them.
  void PlayMatchClipSound1(const QString& clip, double volume, qint64 actingClub);
  void PlayMatchClipSound2(const QString& clip, double volume);
  /// To be called when the device has no network.
  void OnDeviceNetworkDisconnect();
  /// Everything that the live server tells, one message a frame.
  void LiveConnectionOnMessage(const Json& message);

  /// What the server says of a match that is over: ratings, possession, the man of the match. Null when it said
  /// nothing.
  const Zarvo::PostMatch* verdict() const;

  qint64 matchId = 0;
  MatchType matchType;
  QString matchTypeAndDescription;
  qint64 homeTeamId = 0, awayTeamId = 0;
  bool canSkip = false;
  bool blockSkipOnAction = false;
  bool liveClipsOnFromServer = false;
  std::optional<Zarvo::PostMatch> postMatchData;

  bool forfeit = false;  // nobody played; the score is given
  int homeForfeitScore = 0, awayForfeitScore = 0;

  // Changes to the own team during a live match.
  bool tacticsLocked = false;  // by the controller and by the screens, until the next live message
  bool boostPending = false;

  // What the page watches to notice that loading has got stuck.
  bool isLoaded = false;      // from the game server
  bool isSubscribed = false;  // to the live server, which has said so:
  QString subscription;
  std::unique_ptr<OrvaneConnection::LiveMatchConnection> _con;  // of a live match until its end

  using Clubs = Event<const Zarvo::MatchClub&, const Zarvo::MatchClub&>;
  Clubs OnMatchAvailable;
  Event<const Zarvo::MatchClub&, const Zarvo::MatchClub&, qint64> OnFinaleWait;  // with the seconds until kick-off
  Clubs OnMatchLoad;                                                             // begins with the opening animation
  Clubs OnMatchLoadSkipAnim;
  Event<> OnRelive;
  Event<> OnForfeit;
  Event<> OnNodeError;  // the live server cannot be reached by the game server
  Event<MatchSkip> OnLiveActionError;
  Event<bool, bool> OnCheckPlayersOnline;  // home, away
  Event<const QString&> OnMatchTextShow;   // in place of a line of commentary
  Event<int> OnMatchSlideCatchup;          // with the number of minutes played so far

  // What the page is to show or, with false, to hide.
  Event<bool> OnPreparingMatch;
  Event<bool> OnWaitingForBroadcast;
  Event<bool> OnConnectionLost;
  /// The server did not answer, and why.
  Event<const QString&> OnLoadFailed;
  /// A text, and whether the match cannot be shown at all.
  Event<const QString&, bool> OnErrorMessage;

 protected:
  virtual void OnGetMatchSuccess(const Json& reply);
  void askForMatch(const QString& path) { ask(path, &MatchController::OnGetMatchSuccess); }
  /// Makes it the match that is played; false for one that cannot be read.
  bool take(const Json& match);
  Routine kickOff();
  void showPast(std::optional<MatchMinute> end = {});
  void advance() override;
  void RunMatchEnd() override;

 private:
  void ask(const QString& path, void (MatchController::*answer)(const Json&));
  void OnPlayMatchSuccess(const Json& reply);
  /// What the server says went wrong; that the live server is down is told at once.
  QString errorOf(const Json& reply);
  void readFlags(const Json& data);
  void refuse();

  void load(const Json& json, bool skipIntro);
  void chooseRunningType();
  void start(bool skipIntro);
  void announce(bool skipIntro);

  void connectToFeed();
  void comeBack(double secondsAway);
  void apply(const Json& message);
  void joinLate();
  void playLive(const MatchMinute& minute, bool isNew);

  ScreenStaysOn screenStaysOn_;
  Json matchData_;
  bool isLive_ = false;
  bool playNow_ = false;
  qint64 playIn_ = 0;
  bool nodeErrorPopped_ = false;
  bool isPreparing_ = false;
  bool homeOnline_ = false, awayOnline_ = false;
  bool isCut_ = false;  // from the live server
  std::deque<Json> liveStack_;
  std::set<MatchMinute> heard_;  // live
};
