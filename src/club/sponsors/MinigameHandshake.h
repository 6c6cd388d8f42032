/*
 * Gives QML its view of the negotiation: hands, deal and time are read straight from game_, and
 * changed() announces them together with the stage. The stage goes from Menu, perhaps through
 * Lesson, to Intro, Play and Done, and another try goes back to Intro.
 */
#pragma once

#include "club/sponsors/HandshakeGame.h"
#include "club/sponsors/HandshakeLesson.h"
#include "platform/scene/Mirror.h"
#include "ui/chrome/OnDragEventComponent.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/controls/MainButton.h"

/// The table at which the deal with a sponsor is struck: see HandshakeGame. What is won waits on the sponsor's
/// contract.
class MinigameHandshake : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(MinigameHandshakeBehaviour)
  WIDGET(OnDragEventComponent, playerHand)
  WIDGET(SceneItem, distractions)  // holds a ClickableRow for each
  WIDGET(SceneItem, table)
  WIDGET(SceneItem, goStartGameObj)
  WIDGET(ButtonClickBehaviour, tutorialHolder)
  WIDGET(Label, tutorialTextBox)
  WIDGET(MainButton, startNegotiationButton)
  WIDGET(MainButton, howToPlayButton)
  WIDGET(MainButton, skipNegotiation)
  WIDGET(MainButton, skipHowTo)
  WIDGET(SceneItem, finalDealTextBox)
  WIDGET(Label, praiseLabel)
  WIDGET(Label, wonLabel)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(SceneItem, retryOnce)
  WIDGET(MainButton, retryOnceButton)
  WIDGET(MainButton, proceedOnceButton)
  Q_PROPERTY(Stage stage MEMBER stage_ NOTIFY changed)
  Q_PROPERTY(double his READ his NOTIFY changed)
  Q_PROPERTY(double own READ own NOTIFY changed)
  Q_PROPERTY(int deal READ deal NOTIFY changed)  // per cent
  Q_PROPERTY(double timeLeft READ timeLeft NOTIFY changed)
  Q_PROPERTY(bool isDistracted READ isDistracted NOTIFY changed)
  Q_PROPERTY(QList<bool> distractedBy READ distractedBy NOTIFY changed)
  Q_PROPERTY(bool wasDragged MEMBER wasDragged_ NOTIFY changed)
  Q_PROPERTY(bool isWarning READ isWarning NOTIFY changed)
  Q_PROPERTY(HandshakePicture::Of lessonPicture MEMBER lessonPicture_ NOTIFY changed)
  Q_PROPERTY(bool isMirrored READ isMirrored CONSTANT)

 public:
  // Time runs in Play alone; drags are taken in Play and Lesson and dropped elsewhere.
  enum class Stage { Menu, Lesson, Intro, Play, Done };
  Q_ENUM(Stage)

  double his() const { return game_.his(); }
  double own() const { return game_.own(); }
  // Between 100 and 120, since bonus() is held between 0 and 20.
  int deal() const { return 100 + game_.bonus(); }
  double timeLeft() const { return game_.timeLeft(); }
  bool isDistracted() const { return game_.isDistracted(); }
  bool isWarning() const { return game_.isWarning(); }
  QList<bool> distractedBy() const {
    // Written out for the three thingsOnTheTable, so both have to change together.
    return {game_.isDistractedBy(0), game_.isDistractedBy(1), game_.isDistractedBy(2)};
  }
  /// Pictures are never mirrored, so the hands stay on the side from which they reach.
  bool isMirrored() const { return Mirror::isOn(); }
  Stage CurrentStage() const { return stage_; }

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;
  void onDisable() override;

 private:
  void ResetGameState();
  void StartLesson();
  void GameIntro();
  // Called each frame; outside Play it just emits changed().
  void Step();
  double PlaceOf(const PointerEvent& event) const;
  void Drag(const PointerEvent& event);
  void Dismiss(std::size_t thing);
  // A null term hides the text.
  void Say(const char* term);
  void ShowHint(const HandshakeLesson::Step& step);
  void HideHint();
  // wasSkipped is passed on to Negotiation::Keep(); it is false for the free skip of the first
  // negotiation.
  void DealStruck(int bonus, bool wasSkipped);
  void ChangeToSponsor();
  void ShowSkipCost();
  // Change stage_ through this, as it also emits changed() and renews the skip button for Play.
  void Enter(Stage stage);

  // Declared before lesson_, which points to it while it runs, so the game is destroyed after the
  // lesson.
  HandshakeGame game_;
  HandshakeLesson lesson_;
  TutorialHand hint_;  // that a tap goes on
  PageHold pageHold_;
  Stage stage_ = Stage::Menu;
  HandshakePicture::Of lessonPicture_ = HandshakePicture::Of::Hands;
  // Frame time not yet played, counted in steps of the rules; a part below 1 waits for the next
  // frame.
  double stepsOwed_ = 0;
  // The hand's place minus the pointer's when the drag began.
  double dragOffset_ = 0;
  // During play it says that the hand has been moved; in the lesson, true means that it is locked.
  bool wasDragged_ = false;
  bool isFirst_ = false;  // the first negotiation may be skipped for free, and tried again
};
