#pragma once

#include "tactics/lineup/LineUp.h"
#include "ui/lessons/FirstDay.h"
#include "ui/lessons/TutorialHand.h"

/// A new player is to find his place: one whom the user has just bought, or won on his first day. The hand shows him in
/// the list, then whom he should replace.
class NewPlayerLesson {
 public:
  /// The new player; 0 while there is no lesson.
  static qint64 player(const LineUp& lineUp);
  /// None when there is nobody.
  static const LineUp::Player* whomToReplace(const LineUp& lineUp, qint64 newcomer);

  void pointAt(const SceneItem& player) { hand_.pointBeside(player); }
  /// The user has put somebody down, wherever that was. Shows the way on.
  void end();
  /// The first day's lesson doesn't come back.
  void pageIsLeft();

 private:
  static void endFirstDay();

  TutorialHand hand_;
  const bool beganOnFirstDay_ = FirstDay::isOn();
};
