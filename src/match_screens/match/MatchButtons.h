#pragma once

#include "match/MatchController.h"
#include "ui/widgets/controls/MainButton.h"

class PageAssistantButton;

/// What the user may do while he watches: ask for help, change his tactics and skip the rest of a live match; choose
/// the pace of a replay, and end it.
class MatchButtons : public SceneItem {
  Q_OBJECT
  Q_MOC_INCLUDE("ui/chrome/PageAssistantButton.h")
  QML_NAMED_ELEMENT(MatchButtonsBehaviour)
  WIDGET(PageAssistantButton, helpButton)
  WIDGET(MainButton, factsButton)
  WIDGET(MainButton, tacticsButton)
  WIDGET(MainButton, skipButton)
  WIDGET(MainButton, endButton)
  WIDGET(MainButton, speedBtn)
  WIDGET(SceneItem, textPanel)
  Q_PROPERTY(int speed MEMBER speed_ NOTIFY speedChanged)

 public:
  void OnData(MatchController& controller);

 Q_SIGNALS:
  void speedChanged();

 private:
  void SkipButtonPress();
  void EndReplay();
  void ChangeSpeed();
  void ShowSpeed(int speed);
  void ShowWhatCanBeDone();

  MatchController* controller_ = nullptr;
  std::unique_ptr<Owner> question_;  // whether to skip, which goes with the match
  int speed_ = 2;                    // 1 to 3; 4 shows clips
};
