#include "match/MatchPlayback.h"

#include <QRegularExpression>
#include <algorithm>
#include <array>

#include "core/sound/SoundManager.h"
#include "core/util/SpriteHelper.h"
#include "platform/device/Preferences.h"
#include "platform/items/RichText.h"
#include "platform/motion/FrameLoop.h"

MatchPlayback::MatchPlayback() {
  frameLoop().eachFrame(*this, [this] { Step(); });
}

void MatchPlayback::Play() {
  if (_matchEnded) return;
  isRunning_ = true;
  if (!std::exchange(matchActive, true)) OnFirstPlay();
}

void MatchPlayback::Step() {
  if (!matchActive || !isRunning_) return;
  Advance();
  if (_matchEnded) return;
  if (useMatchSequence)
    StepClips();
  else
    StepTexts();
}

void MatchPlayback::Advance() {
  if (matchRunningType == MatchRunningType::LIVEMATCH || !isMinuteOver_) return;
  if (const auto next = NextMinute()) return PlayMinute(*next);

  matchState = MatchState::ENDGAME;
  ++currentMinute;
  SoundManager::Instance().StopMusic();
  RunMatchEnd();
  if (!useMatchSequence) OnNewMinute.raise();
}

void MatchPlayback::PlayMinute(const MatchMinute& minute) {
  if (!isKnown) TellAll();
  missed_ = {};
  clubToPause_ = 0;  // play has gone on
  waiting_.clear();
  shownFor_ = -1;
  SetClock(minute);
  if (Count(minute)) TellBoosts(minute, false);
  QueueActions(minute);
  if (useMatchSequence && matchRunningType == MatchRunningType::LIVEMATCH) {
    frameLoop().stopRoutine(*this, "clips");
    return frameLoop().start(*this, ReplaceClips(), "clips");
  }
  OnNewMinute.raise();
  if (useMatchSequence) StartClips();
}

/// Counts the minutes so far without showing their commentary, which would be far behind the match.
void MatchPlayback::CatchUp(std::optional<MatchMinute> end) {
  frameLoop().stopRoutine(*this, "clips");
  Restart();
  clubToPause_ = 0;
  waiting_.clear();
  forClips_.clear();
  std::vector<MatchMinute> past;
  for (auto minute = MatchMinute{}.nextIn(match.report); minute; minute = minute->nextIn(match.report)) {
    if (end && *minute >= *end) break;
    Count(*minute);
    past.push_back(*minute);
  }
  // Set first: the clock decides whether a booster is still running.
  if (!past.empty()) SetClock(past.back());
  TellAll();
  missed_ = past.empty() ? MatchAction() : LastOf(past.back());
  for (const MatchMinute& minute : past) TellBoosts(minute, true);
  SetUpBoosterCards();
}

MatchAction MatchPlayback::LastOf(const MatchMinute& minute) {
  MatchAction last;
  for (const auto& event : *minute.eventsIn(match.report)) {
    for (const MatchAction& action : actionsOf(event, minute.number, match)) {
      if (action.effect != MatchEffect::NONE) last = action;
    }
  }
  return last;
}

bool MatchPlayback::EndsHalf(const MatchAction& action) const {
  const bool isWhistle = action.effect == MatchEffect::REFBLOW || action.effect == MatchEffect::HALFTIME;
  return isWhistle && action.minute.phase == minute_.phase;
}

bool MatchPlayback::IsBallAtRest() const {
  constexpr std::array ends{MatchEffect::GOAL, MatchEffect::HALFTIME, MatchEffect::REFBLOW};
  return matchState == MatchState::PENALTIES || std::ranges::count(ends, missed_.effect) > 0;
}

void MatchPlayback::SetClock(const MatchMinute& minute) {
  minute_ = minute;
  matchState = minute.state();
  currentMinute = minute.number;
  if (matchState == MatchState::PENALTIES) OnPenaltiesStarted.raise();
}

void MatchPlayback::TellBoosts(const MatchMinute& minute, bool isPast) {
  for (const auto& event : *minute.eventsIn(match.report)) {
    for (const auto& parameters : event.parameters) {
      if (parameters.boost) OnBoostUsed.raise(minute.number, *parameters.boost, isPast);
    }
  }
}

/// The line of an event from which one knows what came of it: else the last one, whatever is only seen after it.
static MatchAction& outcomeIn(MatchActions& event) {
  static constexpr std::array signs{"[goal]", "[yellow]", "[red]"};
  const auto isOutcome = [](const MatchAction& action) {
    const auto isIn = [&](const char* sign) { return action.text.contains(sign); };
    return std::ranges::any_of(signs, isIn) || action.effect == MatchEffect::PENALTYMISS;
  };
  const auto outcome = std::ranges::find_if(event, isOutcome);
  if (outcome != event.end()) return *outcome;
  const auto last = std::find_if_not(event.rbegin(), event.rend(), [](const auto& one) { return one.text.isEmpty(); });
  return last == event.rend() ? event.back() : *last;
}

void MatchPlayback::QueueActions(const MatchMinute& minute) {
  isMinuteOver_ = false;
  std::size_t number = 0;
  for (const auto& event : *minute.eventsIn(match.report)) {
    MatchActions actions = actionsOf(event, minute.number, match);
    for (MatchAction& action : actions) {
      action.minute = minute;
      action.score = ScoreAfter(minute, number);
      // The server sends the same whistle effect before extra time or a shoot-out as at the end.
      const bool goesOn = NextMinute() || NeedsExtraTime();
      if (action.effect == MatchEffect::REFBLOW && goesOn) action.effect = MatchEffect::HALFTIME;
      if (action.vid.id == "refblow") CastWhistle(action, minute);
    }
    if (!actions.empty()) outcomeIn(actions).news = NewsOf(minute, number);
    ++number;
    waiting_.insert(waiting_.end(), actions.begin(), actions.end());
    // An event without words still takes as long as a line.
    if (event.minuteContent.empty()) waiting_.emplace_back();
    if (useMatchSequence) forClips_.push_back(std::move(actions));
  }
}

/// The same clip is sent for every whistle. Before a break and after a draw nobody cheers, else those who have won. The
/// user stays with his own team when it has lost. A shoot-out is over before anybody whistles.
void MatchPlayback::CastWhistle(MatchAction& action, const MatchMinute& minute) const {
  const Zarvo::MatchClub* winner = Leader();
  if (action.effect != MatchEffect::REFBLOW) {
    action.vid.id = minute.state() == MatchState::SECONDEXTRATIME ? "refblow_penalties" : "refblow_break";
  } else if (!winner) {
    action.vid.id = "refblow_draw";
  } else {
    const bool isShootOut = minute.state() == MatchState::PENALTIES;
    const bool isOwnLost = IsMyTeamPlaying() && MyTeam().id != winner->id;
    if (isShootOut) action.vid.id = isOwnLost ? "quiet_lost_kicks" : "quiet_decided";
    if (isOwnLost && !isShootOut) action.vid.id = "quiet_lost";
    if (match.clubs.FindPlayerClubId(action.vid.att.front()) != winner->id) std::swap(action.vid.att, action.vid.def);
  }
}

void MatchPlayback::StepTexts() {
  if (shownFor_ >= 0) shownFor_ += gameClock().deltaTime();
  if (shownFor_ >= showFor_) shownFor_ = -1;
  if (shownFor_ >= 0) return;
  if (!waiting_.empty()) return ShowNextAction();
  if (isMinuteOver_) return;
  EndMainActions();
  TellPause();
}

void MatchPlayback::ShowNextAction() {
  const MatchAction action = std::move(waiting_.front());
  waiting_.pop_front();
  shownFor_ = 0;
  showFor_ = Pace().secondsOf(action.effect, !action.text.isEmpty());
  Tell(action);
}

void MatchPlayback::Tell(const MatchAction& action) {
  OnMatchAction.raise(action);
  if (!action.news) return;
  SetTold(action.news);
  OnTold.raise();
}

void MatchPlayback::TellAll() {
  isKnown = true;
  SetAllTold();
  OnTold.raise();
}

void MatchPlayback::EndMainActions() {
  isMinuteOver_ = true;
  if (!IsTelling()) TellAll();  // else its last lines are still to come
  OnEndMatchAction.raise();
}

void MatchPlayback::StepClips() {
  shownFor_ = -1;
  waiting_.clear();
  const bool isReplay = matchRunningType != MatchRunningType::LIVEMATCH;
  if (isReplay && !sequenceActive_ && !isMinuteOver_) EndMainActions();
}

void MatchPlayback::StartClips() {
  if (_matchEnded) return;
  sequenceActive_ = true;
  OnMatchSequenceMin.raise(std::exchange(forClips_, {}));
}

/// A live minute doesn't wait for the clips of the last one. When it is replaced itself before it begins, the next one
/// brings its lines along.
Routine MatchPlayback::ReplaceClips() {
  OnForceEndLiveMin.raise();
  sequenceActive_ = true;
  co_await seconds(0.1);
  OnMatchTextClearAction.raise();
  OnNewMinute.raise();
  StartClips();
}

void MatchPlayback::PauseFor(qint64 club) {
  clubToPause_ = club;
  if (!IsTelling()) TellPause();
}

void MatchPlayback::TellPause() {
  if (clubToPause_ != 0) OnPauseMatch.raise(std::exchange(clubToPause_, 0));
}

void MatchPlayback::EndSequence() {
  sequenceActive_ = false;
  TellPause();
}

void MatchPlayback::SetUpBoosterCards() {
  OnSetUpBoosterCards.raise();
  OnSetUpBoosterCards.clear();
}

void MatchPlayback::EndMatch() {
  if (_matchEnded) return;
  // Minutes may have been missed or have come late, so the whole report is counted again in order.
  Restart();
  for (auto minute = MatchMinute{}.nextIn(match.report); minute; minute = minute->nextIn(match.report)) {
    Count(*minute);
    currentMinute = minute->number;
  }
  SetUpBoosterCards();
  matchState = MatchState::ENDGAME;
  SoundManager::Instance().FadeOutMusic(3);
  RunMatchEnd();
}

void MatchPlayback::RunMatchEnd() {
  _matchEnded = true;
  matchActive = false;
  isRunning_ = false;
  frameLoop().stopRoutines(*this);
  clubToPause_ = 0;
  waiting_.clear();
  forClips_.clear();
  TellAll();
  OnEndMatch.raise();
}

int MatchPlayback::ChangeMatchSpeed() {
  actionSpeedSetting = actionSpeedSetting > 1 ? actionSpeedSetting - 1 : 4;
  preferences().setInt(PREF_ACTION_SPEED, actionSpeedSetting);
  StartSpeedChange();
  return actionSpeedSetting;
}

void MatchPlayback::StartSpeedChange() {
  settingMatchSpeed = true;
  frameLoop().stopRoutine(*this, "speed");
  frameLoop().start(*this, TakeNewSpeed(), "speed");
}

/// Lines and clips don't mix within a minute.
Routine MatchPlayback::TakeNewSpeed() {
  const bool showsClips = actionSpeedSetting == 4;
  if (showsClips != useMatchSequence) co_await until([this] { return isMinuteOver_; });
  useMatchSequence = showsClips;
  settingMatchSpeed = false;
  showFor_ = Pace().secondsOfReplayedLine();
}

MatchPace MatchPlayback::Pace() const {
  return {matchRunningType, actionSpeedSetting, useMatchSequence,
          match.settings.value_or(Zarvo::Match::MatchSettings())};
}

QString MatchPlayback::FormatMatchText(const QString& text, const QString& scoreThen) const {
  static const QRegularExpression player("\\[player=(.*?)\\]");
  QString line;
  qsizetype end = 0;
  for (auto found = player.globalMatch(text); found.hasNext();) {
    const QRegularExpressionMatch mark = found.next();
    const Zarvo::MatchPlayer* named = match.clubs.FindPlayer(mark.captured(1).toLongLong());
    QString name = named ? RichText::plain(named->name.lastName) : "player";
    name.replace(". ", ".\u00A0");  // an initial stays with its name
    line += text.mid(end, mark.capturedStart() - end) + name;
    end = mark.capturedEnd();
  }
  line += text.mid(end);

  return line.replace("[goal]", SpriteHelper::GOAL_BALL)
      .replace("[yellow]", SpriteHelper::YELLOW_CARD)
      .replace("[red]", SpriteHelper::RED_CARD)
      .replace("♪", SpriteHelper::SONG_NOTE)
      .replace("♫", SpriteHelper::SONG_NOTE)
      .replace("[score]", scoreThen.isEmpty() ? Score() : scoreThen);
}
