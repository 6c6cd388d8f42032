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

  /// Whether the pitch is shown empty: until the user has set up a team once. A player won before has his lesson first.
  static bool beginsEmpty();
  bool isRunning() const { return !others_.empty(); }

  /// Disables the other parts of the page and points at the button, unless the lesson is done.
  void begin(MainButton& wayToTeam, std::vector<QQuickItem*> others);
  /// The user has tapped the button.
  void wayIsFound();
  /// The user has come back from it, perhaps without a team: points at the button again.
  void showWay();
  /// Ends the lesson.
  void teamIsSet();
  /// The user has a team of his own: the lesson doesn't come, nor come back.
  static void markLearnt();

 private:
  void hold(bool isHeld);
  void showWayOn();

  TutorialHand hand_;
  MainButton* wayToTeam_ = nullptr;  // as long as the lesson lasts
  std::vector<QQuickItem*> others_;
  PageHold pageHold_;
};
