#pragma once

#include "platform/items/Label.h"

/// How a gain is shown in a lesson, so that nobody overlooks it.
struct LessonGain {
  bool stays = false;
  bool shinesAgain = false;
};

/// What the line-up is worth. When it has become stronger, the badge jumps and says by how much.
class LineUpStrength : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LineUpStrengthBehaviour)
  WIDGET(SceneItem, badge)
  WIDGET(SceneItem, flare)  // behind it
  WIDGET(Label, strength)
  WIDGET(SceneItem, gain)
  WIDGET(Label, strengthIntLabel)

 public:
  /// What the last change has brought stays beside it, unless the strength is another one by now.
  void SetStrength(int strength);
  void AnimateTeamStrength(int from, int to, LessonGain lesson = {});

 private:
  void Flare(double size, double seconds);

  int shown_ = -1;
};
