#pragma once

#include <vector>

#include "platform/Owner.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/PageHold.h"

class MainButton;

/// The first visit to the line-up: the pitch is empty, and the assistant manager shows how to fill it. Until it is
/// filled, only the way there can be tapped.
class LineUpLesson : public Owner {
 public:
  ~LineUpLesson();

  /// Until a team was set up once, the pitch begins empty.
  static bool beginsEmpty();
  bool isRunning() const { return !others_.empty(); }

  /// Closes the other parts of the page, unless the user has learnt it.
  void begin(MainButton& wayToTeam, std::vector<QQuickItem*> others);
  /// The user is on his way.
  void wayIsFound();
  /// He is back, perhaps without a team.
  void showWay();
  /// The pitch is filled.
  void teamIsSet();

 private:
  void hold(bool isHeld);

  TutorialHand hand_;
  MainButton* wayToTeam_ = nullptr;  // as long as the lesson lasts
  std::vector<QQuickItem*> others_;
  PageHold pageHold_;
};
