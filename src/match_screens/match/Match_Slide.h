#pragma once

#include "match3d/ClipScreen.h"
#include "match_screens/match/MatchButtons.h"
#include "match_screens/match/MinuteTimer.h"
#include "match_screens/pitch/BoosterCards.h"
#include "match_screens/pitch/ClubNotes.h"
#include "match_screens/pitch/CommentaryPlate.h"
#include "match_screens/pitch/MatchEffectView.h"
#include "match_screens/pitch/MatchFigures.h"
#include "ui/effects/ConfettiController.h"
#include "ui/navigation/Slide.h"

/// The pitch: who plays the ball, what is said about it, what flies over it, and what the manager can do. At full time
/// it leads on to the competition.
class Match_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Match_SlideBehaviour)
  WIDGET(SceneItem, flashes)  // in the stands, where no clip shows them
  WIDGET(MatchFigures, figures)
  WIDGET(ClipScreen, rendertexture)
  WIDGET(ClubNotes, homeNotes)
  WIDGET(ClubNotes, awayNotes)
  WIDGET(CommentaryPlate, commentary)
  WIDGET(BoosterCards, boosters)
  WIDGET(MatchButtons, buttons)
  WIDGET(MatchEffectView, effects)
  WIDGET(ConfettiController, confetti)
  WIDGET(MinuteTimer, minutes)  // for makers

 public:
  QString GetSlideName() const override { return {}; }
  /// Follows the match from now on.
  void OnData(MatchController& controller, MatchCommentary& commentary, MatchBoosters& boosters);

  bool isBehindOpening = false;  // where nobody sees it yet

 private:
  /// On the little pitch: where one is looking now.
  void LightUp(const QString& zone);
  /// If he comes late he sees the ball go round, or what people do while it rests.
  void ComeIn();
  void OnMatchAction(const MatchAction& action);
  void OnMatchEnd();
  void ShowNotes();

  MatchController* controller_ = nullptr;
  MatchBoosters* running_ = nullptr;
};
