/*
 * Runs the dribbling game as an overlay above the page. Open makes it from a template, StartGame
 * sets up a run and perhaps a lesson before it, and Step moves them on in each frame until EndGame
 * takes the result. While lesson_ holds a value, it gets the time and the taps, and the run stands
 * still. ProceedGame and SkipGame hand a score to SquadTraining, whose outcome comes back to
 * OnAnswer. Nothing moves on while isPaused is set, which GetReady clears after a delay.
 */
#include "training/dribble/DoubleDribbleUI.h"

#include "account/OwnClub.h"
#include "account/Stored.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Mirror.h"
#include "platform/scene/Pointer.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "system/System.h"
#include "training/result/SquadTraining.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/effects/Shaking.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageManager.h"

namespace {

using enum TutorialEvent;

constexpr auto readySoon = "ready soon";
constexpr double flightTime = 1.2, readyTime = 1.3;  // seconds
constexpr int goodResult = 110;                      // with which a first run needs no second one

/// The first five runs of a manager are easy, repeated ones too.
bool isEasyRun() {
  for (const TutorialEvent day :
       {MINIGAME_EASYSCORE1, MINIGAME_EASYSCORE2, MINIGAME_EASYSCORE3, MINIGAME_EASYSCORE4, MINIGAME_EASYSCORE5}) {
    // The search ends at the first event that is still new, so one call doesn't ask about those
    // after it.
    if (!isFirstTime(day)) continue;
    return true;
  }
  return false;
}

/// How a run was, in words.
const char* praiseFor(int result) {
  // The limits belong to the lower words: 107 is still "Decent Skills", 108 a "Nice Run", and only
  // 120 is "World Class".
  if (result <= 100) return "More Practice Needed";
  if (result <= 107) return "Decent Skills";
  if (result <= 113) return "Nice Run";
  if (result <= 117) return "Great Flair";
  return result < 120 ? "Amazing Skills" : "World Class";
}

void reportLesson(int substep) { Orvane_DeltaDNA::SendTutorialEvent(3, 2, substep); }

}  // namespace

void DoubleDribbleUI::Open(int skipCost, bool withLessons) {
  auto* game =
      qobject_cast<DoubleDribbleUI*>(fillWithTemplate("Overlays/DoubleDribbleUI", PageManager::Instance().topView));
  if (!game) return;
  game->skipCost_ = skipCost;
  game->payToWinBtn->SetLabelZarvo(skipCost);
  // Must be known before StartGame: it decides about the lessons here, and ShowLesson hides the
  // button for skipping by it.
  game->firstTimePlayed_ = !isDone(MINIGAME_DRIBBLE);
  game->StartGame(withLessons || game->firstTimePlayed_);
}

void DoubleDribbleUI::onEnable() {
  PageManager& pages = PageManager::Instance();
  pages.topAppBar->LiftTopBarUp();
  pages.panelScreen->setActive(false);  // nobody sees the page behind the game: its runners may rest
  pageHold_.set(true);
  pages.OnPageLeave.add(*this, [this] {
    // Leaving the page while the choice is open keeps the run. The outcome is ignored, since the
    // game closes at once.
    if (MayTryAgain()) SquadTraining::Start({.score = result_}, {*this, [](SquadTraining::Outcome) {}});
    Close();
  });
  frameLoop().wasAway.add(*this, [this](double) { Pause(); });
  payToWinBtn->ButtonClick = [this] { SkipGame(); };
  retryBtn->ButtonClick = [this] { StartGame(false); };
  proceedBtn->ButtonClick = [this] { ProceedGame(); };
  eachFrame([this] { Step(); });
}

void DoubleDribbleUI::onDisable() {
  pageHold_.set(false);
  // If the page manager is gone already, there is no bar or page left to bring back.
  if (!PageManager::IsInstantiated()) return;
  PageManager& pages = PageManager::Instance();
  pages.OnPageLeave.remove(*this);
  pages.panelScreen->setActive(true);
  pages.topAppBar->LiftTopBarDown();
}

void DoubleDribbleUI::GoBack() {
  MayTryAgain() ? ProceedGame() : Close();  // to the page that the game was opened on
}

void DoubleDribbleUI::Close() {
  setActive(false);
  destroy();
}

void DoubleDribbleUI::StartGame(bool withLessons) {
  StoredMilestone("DoubleDribble10", "10_double_dribble_trainings").count();
  // Drawn anew for each start, so a repeated run has its own difficulty and random course.
  run_.emplace(isEasyRun(), *QRandomGenerator::global());
  advice_ = {};
  lesson_.reset();
  if (withLessons) {
    lesson_.emplace();
    reportLesson(10);
  }
  // An index into the duels of the run, so it has to go back to 0 with the new run.
  duelsShown_ = 0;
  owed_ = 0;
  flight_ = 0;
  tween::value(*this, 0, 1, flightTime, [this](double way) { flight_ = way; }).ease(ease::inOutCubic);
  endOverlay->setActive(false);
  gameMenu->setActive(true);
  impactFlash->setOpacity(0);
  praise->setOpacity(0);
  ShowLesson();
  Q_EMIT runChanged();
  // A run starts out paused. The next Step that finds nothing lying over the game calls GetReady,
  // so the start and the return from the shop take the same way.
  Pause();
  currentGameState = withLessons ? GameState::Tutorial : GameState::Playing;
}

// --- The run ---

void DoubleDribbleUI::Step() {
  if (currentGameState != GameState::Playing && currentGameState != GameState::Tutorial) return;
  if (PageManager::Instance().IsCovered()) {
    Pause();
  } else if (isPaused && !isGettingReady_) {
    // isGettingReady_ keeps the following frames from starting the delay over again.
    GetReady();
  }
  if (!isPaused) {
    TakeTaps();
    // Time passes in equal steps whatever the frame rate. If a frame brings two and a half steps,
    // two are taken and the half stays owed to the next frame.
    for (owed_ += gameClock().deltaTime(); owed_ >= DribbleRun::step; owed_ -= DribbleRun::step) {
      lesson_ ? lesson_->advance() : run_->advance();
    }
    advice_.look(*run_);
    ShowDuels();
  }
  pitch->show(lesson_ ? *lesson_ : *run_, flight_);
  scoreCountText->setText(
      QString::number(lesson_ ? DribbleRun::leastScore + int(pulse() * DribbleRun::span) : run_->shownScore()));
  Q_EMIT changed();
  if (run_->isOver()) EndGame();
}

void DoubleDribbleUI::Pause() {
  isPaused = true;
  isGettingReady_ = false;
  // Otherwise a delay begun before this pause would still end it.
  tweens().cancelCalls(*this, readySoon);
}

void DoubleDribbleUI::GetReady() {
  isGettingReady_ = true;
  if (!lesson_) Say(text("Players/Training/MiniGame/Get ready"), readyTime);
  if (!lesson_) sounds().miniGameStarted.Play();
  // The delay is a little longer than the flight of the camera (1.3 against 1.2 seconds), so the
  // runner starts with the camera behind him. A lesson that was only interrupted goes on without
  // delay.
  tween::after(*this, lesson_ && flight_ == 1 ? 0 : readyTime, [this] {
    isPaused = isGettingReady_ = false;
  }).named(readySoon);
}

/// All fingers count, each where it comes down. Pictures are never mirrored, so the sides aren't either.
void DoubleDribbleUI::TakeTaps() {
  const double middle = stage().window().width() / 2.0;
  for (const Touch& touch : pointer().touches()) {
    // A touch on a button is left to the button and is no tap of the game.
    if (touch.phase != Touch::Phase::Began || pointer().itemUnder<MainButton>(touch.position)) continue;
    // In a window 1000 wide, a touch at 700 gives true, and false while mirroring is on.
    Tap((touch.position.x() > middle) != Mirror::isOn());
  }
}

void DoubleDribbleUI::Tap(bool onRightHalf) {
  sounds().miniGamePulseTabs.Play();
  // The score jumps up by the pulse and shrinks back within a second: at a pulse of 0.5 to one and
  // a half times its size. The tween of the last tap is cancelled, or both would set the scale.
  scoreCountText->setLocalScale(1 + pulse());
  tweens().cancel(*scoreCountText);
  tween::scaleTo(*scoreCountText, 1, 1).ease(ease::outCirc);
  if (!lesson_) return run_->tap(onRightHalf);
  lesson_->tap(onRightHalf);
  ShowLesson();
}

void DoubleDribbleUI::ShowLesson() {
  if (lesson_ && lesson_->part() == DribbleLesson::Part::Over) {
    lesson_.reset();
    currentGameState = GameState::Playing;
    // The lesson hands over to the run, which so begins with its own "Get ready".
    Pause();
  }
  lesson->setActive(lesson_.has_value());
  payToWinBtn->setActive(!lesson_ && !firstTimePlayed_);
  if (!lesson_) return;
  constexpr int encouragedAt = 7;  // taps left
  const bool isTapping = lesson_->part() == DribbleLesson::Part::Tapping;
  lessonText->setTerm(QString("Game/MinigameExplain/") +
                      (isTapping ? lesson_->tapsLeft() > encouragedAt ? "Tap repeatedly to gain points" : "Faster"
                       : lesson_->part() == DribbleLesson::Part::Dodging ? "Dogde the tackles"
                                                                         : "Reach the goal to collect your bonus"));
}

void DoubleDribbleUI::ShowDuels() {
  // One frame may take several steps and bring several duels. The index makes each of them sound
  // once.
  for (; duelsShown_ < run_->duels().size(); ++duelsShown_) {
    switch (run_->duels()[duelsShown_]) {
      case DribbleRun::Duel::Easy:
        sounds().miniGameDribblesEasy.Play();
        break;
      case DribbleRun::Duel::Close:
        sounds().miniGameDibblesCloseSuccess.Play();
        PraisePlayer();
        break;
      case DribbleRun::Duel::Tackle:
        HitObstacle();
    }
  }
}

/// Never the same words twice in a row.
void DoubleDribbleUI::PraisePlayer() {
  static constexpr std::array words{"Amazing Skills", "Awesome",     "Cool",     "Fantastic",
                                    "Great",          "Great Flair", "Well Done"};
  // The upper bound is exclusive, so the shift is 1 to 6 among seven words and never leads back to
  // the same one: from 5, a shift of 4 gives 9 % 7 = 2.
  lastChosenPraise_ =
      (lastChosenPraise_ + QRandomGenerator::global()->bounded(1, int(words.size()))) % int(words.size());
  Say(text(QString("Players/Training/MiniGame/") + words[std::size_t(lastChosenPraise_)]), 0.9);
}

void DoubleDribbleUI::Say(const QString& words, double seconds) {
  praiseText->setText(words);
  // A fade still waiting from earlier words would hide the new ones too soon.
  tweens().cancel(*praise);
  praise->setOpacity(1);
  praise->setLocalScale(0.6);
  tween::scaleTo(*praise, 1, 0.25).ease(ease::outBack);
  // The words are gone after the given seconds, fade included: for 0.9 they begin to fade at 0.7.
  // Less than 0.2 would make the delay negative.
  tween::fadeTo(*praise, 0, 0.2).delay(seconds - 0.2);
}

void DoubleDribbleUI::HitObstacle() {
  sounds().miniGameTackled.Play();
  ZarvoHelper::ScreenShake(*pitch, 14);
  constexpr double atHisFeet = -0.21, aside = 0.17;  // shares of the height, from the middle of the screen
  // In lane 1 the quotient is 1, so at a height of 1000 the grass flies at (170, -210). During a
  // change of lane it follows the runner in proportion.
  grass->setLocalPosition(QPointF(aside * run_->x() / DribbleRun::laneX(1), atHisFeet) * height());
  grass->play();
  ParticleSpawner::StaticSpawner(*grass, nullptr, ParticleType::Plus, 0, 0, EffectType::Flash2);
  System::vibrate();
  tweens().cancel(*impactFlash);
  tween::fadeTo(*impactFlash, 0.5, 0.1);
  tween::fadeTo(*impactFlash, 0, 0.3).delay(0.15);
}

// The properties can be read before the first run exists, hence the 0.
double DoubleDribbleUI::pulse() const { return lesson_ ? lesson_->pulse() : run_ ? run_->pulse() : 0; }
double DoubleDribbleUI::way() const { return run_ ? std::min(1.0, run_->time() / run_->length()) : 0; }

QList<double> DoubleDribbleUI::defendersAt() const {
  constexpr double wayToRunner = 2.2;  // seconds
  QList<double> places;
  if (!run_) return places;
  // An arrival at 7.8 in a run of 40 seconds is marked at (7.8 + 2.2) / 40 = 0.25 of the way.
  for (const double arrival : run_->arrivals()) places.append((arrival + wayToRunner) / run_->length());
  return places;
}

int DoubleDribbleUI::dodgeTo() const {
  const bool isWanted = lesson_ ? lesson_->part() == DribbleLesson::Part::Dodging : advice_.isGiven();
  const int lane = lesson_ ? lesson_->lane() : run_ ? run_->lane() : 0;
  // From lane 0 the sign points to 1, from lane 1 to -1, and the other way round while mirroring
  // is on.
  return !isWanted ? 0 : (lane == 0) != Mirror::isOn() ? 1 : -1;  // the signs are mirrored, the pitch is not
}

// --- The end ---

void DoubleDribbleUI::EndGame() {
  // From here on Step returns at once, so the run ends only once.
  currentGameState = GameState::EndScreen;
  sounds().miniGameComplete.Play();
  result_ = run_->result();
  const Zarvo::ClubKit kit = ownKit();
  winner->RandomizeModel(PlayerModelData{1, 3, 1, 1, 0, true, true, false, 0});
  winner->SetShirtOnActivePlayer(kit);
  winner->PlayerPose("FP_Pose_17");
  resultText->setText(text(QString("Players/Training/MiniGame/") + praiseFor(result_)));
  Q_EMIT changed();
  bonusText->setText(hasBonus() ? UtilityFunctions::PerCent(UtilityFunctions::WithSign(result_ - 100))
                                : text("Matches/MotivationalSpeech/No Boost"));
  gameMenu->setActive(false);
  endOverlay->setActive(true);
  // A first run with 109 may be repeated, one with 110 goes straight on. firstTimePlayed_ stays
  // set until ProceedGame, so a repeated run is judged likewise.
  const bool isOffered = firstTimePlayed_ && result_ < goodResult;
  retryBtn->setActive(isOffered);
  // Set before ProceedGame, which reads from this button whether the user had a choice.
  proceedBtn->setActive(isOffered);
  if (!isOffered) ProceedGame();
}

bool DoubleDribbleUI::MayTryAgain() const { return currentGameState == GameState::EndScreen && proceedBtn->isActive(); }

void DoubleDribbleUI::ProceedGame() {
  // Only the first call marks the game as done and reports it; a second try after a failed call
  // finds false.
  if (std::exchange(firstTimePlayed_, false)) {
    markDone(MINIGAME_DRIBBLE);
    reportLesson(20);
  }
  // Without the button the result has only just appeared, so there are two seconds to read it.
  const double readsFor = proceedBtn->isActive() ? 0 : 2;  // seconds
  SquadTraining::Start({.score = result_, .readsFor = readsFor},
                       {*this, [this](SquadTraining::Outcome outcome) { OnAnswer(outcome); }});
}

void DoubleDribbleUI::SkipGame() {
  sounds().miniGameSkipped.Play();
  // Hands over 120 whatever the run has reached. The run itself stays untouched, so that it can go
  // on if the training doesn't come about.
  SquadTraining::Start({.score = 120, .skipsGame = true, .price = skipCost_},
                       {*this, [this](SquadTraining::Outcome outcome) { OnAnswer(outcome); }});
}

void DoubleDribbleUI::OnAnswer(SquadTraining::Outcome outcome) {
  using enum SquadTraining::Outcome;
  switch (outcome) {
    case Trained:
      return Close();
    case TooFewCredits:
      return;  // the run goes on when the shop has closed
    case Refused:
      return PageManager::Instance().ShowPage(PageState::Page_Training_Report);
    case NotArrived:
      // Outside the end screen the call came from SkipGame.
      if (currentGameState != GameState::EndScreen) return;  // the run goes on when the message has closed
      // The call for another run has failed: the user goes on with the bonus of this one.
      retryBtn->setActive(false);
      proceedBtn->setActive(true);
  }
}
