#pragma once

#include <deque>

#include "match/MatchAction.h"
#include "match/MatchProgress.h"
#include "platform/Event.h"
#include "platform/motion/Routine.h"

/// Plays a match frame by frame: minute after minute, and of each minute line after line, or clip after clip where
/// clips are shown. The screens hear what to show.
class MatchPlayback : public Owner, public MatchProgress {
 public:
  static constexpr auto PREF_ACTION_SPEED = "match-action-speed";

  MatchPlayback();
  MatchPlayback(const MatchPlayback&) = delete;
  virtual ~MatchPlayback() = default;

  void Play();
  void Pause() { isRunning_ = false; }
  /// Ends the match at once. What was not played yet counts all the same.
  void EndMatch();

  /// One step of the speed button, which changes how the match is told once the minute allows it. 4 shows clips.
  int ChangeMatchSpeed();

  /// To be called when the clips of a minute are over or have been taken away. A replay waits for it.
  void EndSequence();

  /// The screens hear a line of the minute, and what it tells is known from now on.
  void Tell(const MatchAction& action);

  bool IsMinuteOver() const { return isMinuteOver_; }
  /// What has happened last to whoever comes late. It has no effect once he has seen a minute himself.
  const MatchAction& Missed() const { return missed_; }
  /// Whether it is the whistle after the half that is being played. On a slow device that of the half before may only
  /// be told now, and ends nothing any more.
  bool EndsHalf(const MatchAction& action) const;
  /// Between two kicks of a shoot-out, and for whoever comes in a break or before the kick-off after a goal.
  bool IsBallAtRest() const;
  MatchPace Pace() const;
  /// A line of commentary as it is displayed, with the score as it was then; without one as it is now.
  QString FormatMatchText(const QString& text, const QString& scoreThen = {}) const;

  MatchRunningType matchRunningType = MatchRunningType::LIVEMATCH;
  MatchState matchState = MatchState::FIRSTHALF;
  int currentMinute = 1;
  int minuteLength = 0;  // of a live match, in milliseconds as the server says

  bool matchActive = false;  // from the first Play to the end
  bool _matchEnded = false;
  bool isKnown = true;  // how it stands: not at once to whoever comes to a running match

  int actionSpeedSetting = 2;
  bool settingMatchSpeed = false;  // until the new speed counts
  bool useMatchSequence = false;   // minutes are shown as clips

  Event<> OnMatchStart;
  Event<> OnNewMinute;
  Event<const MatchAction&> OnMatchAction;
  Event<const std::vector<MatchActions>&> OnMatchSequenceMin;  // a list for each event of the minute
  Event<> OnEndMatchAction;                                    // all lines of a minute have been shown
  Event<> OnTold;                                              // Told() may be different from before
  Event<> OnMatchTextClearAction;
  Event<> OnForceEndLiveMin;
  Event<int, const Zarvo::MatchReport::Boost&, bool> OnBoostUsed;  // true when it was used before one came
  Event<> OnSetUpBoosterCards;                                     // once
  Event<> OnPenaltiesStarted;
  Event<qint64> OnPauseMatch;  // by the manager of that club
  Event<> OnEndMatch;          // once

 protected:
  virtual void OnFirstPlay() {}
  /// What comes before the lines in every frame: the next minute of a replay, if it is time for it.
  virtual void Advance();
  virtual void RunMatchEnd();

  void PlayMinute(const MatchMinute& minute);
  /// Counts the report up to that minute as something that has been; the whole of it without one.
  void CatchUp(std::optional<MatchMinute> end = {});
  void EndMainActions();
  void TellAll();
  /// This minute has more lines or clips to come.
  bool IsTelling() const { return useMatchSequence ? sequenceActive_ : !isMinuteOver_; }
  /// Once the lines or clips of this minute are over.
  void PauseFor(qint64 club);
  void SetUpBoosterCards();
  void StartSpeedChange();

  /// What has an effect.
  MatchAction LastOf(const MatchMinute& minute);
  std::optional<MatchMinute> NextMinute() const { return minute_.nextIn(match.report); }

 private:
  void Step();
  void StepTexts();
  void StepClips();
  void ShowNextAction();
  void SetClock(const MatchMinute& minute);
  void TellBoosts(const MatchMinute& minute, bool isPast);
  void QueueActions(const MatchMinute& minute);
  void CastWhistle(MatchAction& action, const MatchMinute& minute) const;
  void StartClips();
  void TellPause();
  Routine ReplaceClips();
  Routine TakeNewSpeed();

  MatchMinute minute_;  // played last
  bool isRunning_ = false;
  bool isMinuteOver_ = true;  // all of it has been told
  bool sequenceActive_ = false;

  MatchAction missed_;
  std::deque<MatchAction> waiting_;     // lines yet to be shown
  std::vector<MatchActions> forClips_;  // a list for each event that was not handed over yet
  double shownFor_ = -1;                // seconds that the line on show has had; -1 without one
  double showFor_ = 0;
  qint64 clubToPause_ = 0;
};
