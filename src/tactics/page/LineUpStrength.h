#pragma once

#include "platform/items/Label.h"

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
  void SetStrength(int strength);
  /// In a lesson the gain stays, and shines once more.
  void AnimateTeamStrength(int from, int to, bool isLesson = false);

 private:
  void Flare(double size, double seconds);
};
