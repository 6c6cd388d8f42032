#pragma once

#include "match/MatchCommentary.h"
#include "match/TutorialMatchController.h"
#include "match_screens/match/Match_Slide.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/PageHold.h"

class LiveTactics_ModalContent;

/// The assistant manager beside the pitch of the first match. He says what is to be done, and a hand shows where; the
/// match waits for it. Whatever the manager leaves out, it goes on.
class MatchTutorialOverlay : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchTutorialOverlayBehaviour)
  WIDGET(SceneItem, staffBox)
  WIDGET(Picture, staffImage)
  WIDGET(Label, staffName)
  WIDGET(Label, staffText)

 public:
  void Init(TutorialMatchController& controller, MatchCommentary& commentary, Match_Slide& pitch);

 private:
  using Lesson = TutorialMatchController::Lesson;

  void Teach(Lesson lesson);
  Routine ShowPitch();
  void EndLesson();
  void Greet();
  void TeachBooster();
  void AllowSkip();
  void LeadToTactics();
  void OpenTactics();
  void OnTacticsClosed();
  bool TeachMentality(LiveTactics_ModalContent& tactics);
  bool TeachSubstitution(LiveTactics_ModalContent& tactics);

  void Say(const QString& words);
  void PointAt(const SceneItem& item, std::optional<QPointF> away = {});
  void Reset();

  TutorialMatchController* controller_ = nullptr;
  MatchCommentary* commentary_ = nullptr;
  Match_Slide* pitch_ = nullptr;
  TutorialHand hand_;
  PageHold pageHold_;  // what is taught is on the pitch
};
