#pragma once

class SceneItem;

/// How everything moves that is pressed.
class TweenHelper {
 public:
  static void ButtonInteractTween(SceneItem* item, bool pressed);
};
