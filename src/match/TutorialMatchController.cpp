#include "match/TutorialMatchController.h"

#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "match/MatchBoosters.h"
#include "match/MatchDescription.h"
#include "platform/device/Preferences.h"
#include "platform/motion/FrameLoop.h"

static int storedMinute() { return preferences().getInt(TutorialMatchController::PLAYER_PREF_TUT_MATCH_TIME); }

TutorialMatchController::TutorialMatchController() {
  matchRunningType = MatchRunningType::TUTORIALMATCH;
  useMatchSequence = tacticsLocked = true;
}

void TutorialMatchController::SetMatch(qint64) { AskForMatch({.path = "tutorial/get-fake-match", .isGet = true}); }

void TutorialMatchController::OnGetMatchSuccess(Zarvo::MatchReply told) {
  if (!Take(std::move(told.match).value_or(Zarvo::Match()))) return;
  matchTypeAndDescription = describeTutorialMatch();
  if (storedMinute() < 3) return OnMatchAvailable.raise();
  OnMatchLoadSkipAnim.raise();
  sounds().matchBackgroundAtmosphere.Play();
  OnMatchStart.raise();
}

void TutorialMatchController::SetMatchData() { frameLoop().start(*this, KickOff()); }

void TutorialMatchController::OnFirstPlay() {
  constexpr MatchMinute beforeLastLesson{1, 77};
  const int minute = storedMinute();
  const bool isEarly = minute >= 3 && minute <= 13, isLate = minute >= 15 && minute <= 75;
  if (minute >= beforeLastLesson.number) return frameLoop().start(*this, EndSoon());
  if (!isEarly && !isLate) return;
  const MatchMinute next = isEarly ? MatchMinute{0, minute} : beforeLastLesson;
  reached_ = next.number - 1;
  ShowPast(next);
  if (isEarly && minute >= int(Lesson::Reminder)) OnLesson.raise(Lesson::Skip);
}

Routine TutorialMatchController::EndSoon() {
  Pause();
  co_await seconds(1);
  EndMatch();
}

void TutorialMatchController::Advance() {
  const auto next = IsMinuteOver() ? NextMinute() : std::nullopt;
  if (next && next->number > reached_) Reach(next->number);
  if (lesson_ == Lesson::None) MatchController::Advance();
}

void TutorialMatchController::Reach(int minute) {
  reached_ = minute;
  preferences().setInt(PLAYER_PREF_TUT_MATCH_TIME, minute);
  const auto lesson = Lesson(minute);
  if (!CanTeach(lesson)) return;
  const bool isOnlyTold = lesson == Lesson::Skip || lesson == Lesson::Reminder;
  if (!isOnlyTold) {
    Pause();
    lesson_ = lesson;
    tacticsLocked = false;
    currentMinute = minute;  // the clock shows it though it is still to be played
    OnNewMinute.raise();
  }
  if (lesson == Lesson::Booster) SetUpBoosterCards();
  OnLesson.raise(lesson);
}

bool TutorialMatchController::CanTeach(Lesson lesson) const {
  switch (lesson) {
    case Lesson::None:
      return false;
    case Lesson::Welcome:
    case Lesson::Skip:
    case Lesson::Reminder:
    case Lesson::Mentality:
      return true;
    case Lesson::Booster:
      return !boostUsed;
    case Lesson::Substitution:
      return subs > 0 && TiredPlayer() && PlayerAt(Zarvo::MatchPlayer::SUB5);
  }
  return false;
}

const Zarvo::MatchPlayer* TutorialMatchController::PlayerAt(Zarvo::MatchPlayer::FieldPositions place) const {
  const auto& players = MyTeam().players;
  const auto found = std::ranges::find(players, place, &Zarvo::MatchPlayer::matchPositionEnum);
  return found == players.end() || found->subbedOut ? nullptr : &*found;
}

void TutorialMatchController::ContinueWithMatch() {
  if (std::exchange(lesson_, Lesson::None) == Lesson::None) return;
  tacticsLocked = true;
  OnLessonOver.raise();
  Play();
}

/// The scripted report has the effects of all orders already; only which booster card is played is up to the manager.
/// There is no order when his tactics were as the lesson wants them.
void TutorialMatchController::GiveOrders(const std::vector<MatchOrder>& orders, Callback<bool> onAnswer) {
  using Zarvo::MatchBooster;
  Lesson learnt = lesson_;
  for (const MatchBooster card : {MatchBooster::DCARD, MatchBooster::MCARD, MatchBooster::ACARD}) {
    if (!std::ranges::count(orders, QString(MatchBoosters::CommandOf(card)), &MatchOrder::command)) continue;
    learnt = Lesson::Booster;
    for (auto& [number, events] : match.report.half1) {
      for (auto& event : events) {
        for (auto& change : event.parameters) {
          if (change.boost && change.boost->team == MyTeam().id) change.boost->type = card;
        }
      }
    }
  }
  onAnswer(true);
  OnLearnt.raise(learnt);
  if (learnt == Lesson::Mentality) OnPauseMatch.raise(MyTeam().id);  // as in a live match, the commentary mentions it
  ContinueWithMatch();
}
