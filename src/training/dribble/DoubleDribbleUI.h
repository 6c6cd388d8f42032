#pragma once

#include "presentation3d/items/PlayerModel.h"
#include "training/dribble/DodgeAdvice.h"
#include "training/dribble/DribbleLesson.h"
#include "training/dribble/DribblePitch.h"
#include "training/result/SquadTraining.h"
#include "ui/effects/ParticleSystem.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/PageOverlay.h"
#include "ui/widgets/controls/MainButton.h"

/// The dribbling game before a daily training: tapping fills the pulse, a tap on the free half dodges, and at the
/// finish the pulse is the bonus, up to 20 per cent. The first run teaches, and may be repeated. The game waits while
/// something lies over it, such as the shop, and when the program was away.
class DoubleDribbleUI : public SceneItem, public PageOverlay {
  Q_OBJECT
  QML_NAMED_ELEMENT(DoubleDribbleUIBehaviour)
  WIDGET(DribblePitch, pitch)
  WIDGET(SceneItem, gameMenu)
  WIDGET(Label, scoreCountText)
  WIDGET(SceneItem, impactFlash)
  WIDGET(ParticleSystem, grass)  // that a tackle tears up
  WIDGET(SceneItem, praise)
  WIDGET(Label, praiseText)
  WIDGET(MainButton, payToWinBtn)
  WIDGET(SceneItem, lesson)
  WIDGET(Label, lessonText)
  WIDGET(SceneItem, endOverlay)
  WIDGET(PlayerModel, winner)
  WIDGET(Label, resultText)
  WIDGET(Label, bonusText)
  WIDGET(MainButton, retryBtn)
  WIDGET(MainButton, proceedBtn)
  Q_PROPERTY(double pulse READ pulse NOTIFY changed)                        // 0 to 1
  Q_PROPERTY(double way READ way NOTIFY changed)                            // 0 at the start, 1 at the finish
  Q_PROPERTY(QList<double> defendersAt READ defendersAt NOTIFY runChanged)  // on this way
  Q_PROPERTY(bool hasBonus READ hasBonus NOTIFY changed)
  Q_PROPERTY(int dodgeTo READ dodgeTo NOTIFY changed)  // 1 to the right, -1 to the left, 0 while nobody comes

 public:
  enum class GameState { StartScreen, Playing, EndScreen, Tutorial };

  /// Above the page. Going on without the game costs so many credits.
  static void Open(int skipCost, bool withLessons);
  void GoBack() override;

  const DribbleRun& CurrentRun() const { return *run_; }
  double pulse() const;
  double way() const;
  QList<double> defendersAt() const;
  bool hasBonus() const { return result_ > 100; }
  int dodgeTo() const;

  GameState currentGameState = GameState::StartScreen;
  bool isPaused = true;

 Q_SIGNALS:
  void changed();
  void runChanged();

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void StartGame(bool withLessons);
  void Close();

  void Step();
  void Pause();
  void GetReady();
  void TakeTaps();
  void Tap(bool onRightHalf);
  void ShowLesson();
  void ShowDuels();
  void PraisePlayer();
  void Say(const QString& words, double seconds);
  void HitObstacle();

  void EndGame();
  /// Whether the user may repeat the run or keep it. If he leaves, he keeps it.
  bool MayTryAgain() const;
  void ProceedGame();
  void SkipGame();
  void OnAnswer(SquadTraining::Outcome outcome);

  std::optional<DribbleRun> run_;
  std::optional<DribbleLesson> lesson_;  // before it
  DodgeAdvice advice_;
  double owed_ = 0;    // seconds that the run has still to go on
  double flight_ = 0;  // of the camera: from 0 before his face to 1 behind him
  int skipCost_ = 0;   // credits
  std::size_t duelsShown_ = 0;
  int lastChosenPraise_ = 0;
  bool isGettingReady_ = false;
  bool firstTimePlayed_ = false;
  int result_ = 100;
  PageHold pageHold_;
};
