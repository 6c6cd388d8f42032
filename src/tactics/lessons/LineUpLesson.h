#pragma once

#include "platform/Owner.h"
#include "ui/effects/TutorialHand.h"

/// The first visit to the line-up: the pitch is empty, and the assistant manager shows how to fill it. Until it is
/// filled, only the way there can be tapped.
class LineUpLesson : public Owner {
 public:
  ~LineUpLesson();

  /// Until a team was set up once, the pitch begins empty.
  static bool beginsEmpty();

  void begin(const SceneItem& wayToTeam);
  bool isRunning() const { return isRunning_; }
  /// The user is on his way.
  void wayIsFound();
  /// The pitch is filled; `onEnd` opens the rest of the page.
  void teamIsSet(std::function<void()> onEnd);

 private:
  TutorialHand hand_;
  bool isRunning_ = false;
};
