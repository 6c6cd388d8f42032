#pragma once

#include <functional>

class SceneItem;

/// The client's standard motions, so that everything moves alike.
class TweenHelper {
 public:
  using Action = std::function<void()>;

  static void FadeInContent(SceneItem* group, Action onEnd = {});
  static void FadeOutContent(SceneItem* group, Action onEnd = {});
  /// Pops up to the scale, waits, shrinks away again and leaves the group inactive.
  static void FlashEffect(SceneItem& group, double scale, double delayBeforeFadingOut = 0);
  static void ButtonInteractTween(SceneItem* item, bool pressed);
};
