#include "ui/widgets/TweenHelper.h"

#include "platform/motion/ItemTween.h"

void TweenHelper::FadeInContent(SceneItem* group, Action onEnd) {
  if (!group) return;
  group->setOpacity(0);
  tween::fadeTo(*group, 1, 0.3).ease(ease::inQuad).onEnd(std::move(onEnd));
}

void TweenHelper::FadeOutContent(SceneItem* group, Action onEnd) {
  if (!group) return;
  tween::fadeTo(*group, 0, 0.3).ease(ease::outQuad).onEnd(std::move(onEnd));
}

void TweenHelper::FlashEffect(SceneItem& group, double scale, double delayBeforeFadingOut) {
  tweens().cancel(group);
  group.setActive(true);
  group.setLocalScale(0);
  group.setOpacity(1);

  const auto fadeOut = [&group] {
    if (!group.isActiveInScene()) return;
    tween::scaleTo(group, 0, 0.6).ease(ease::inQuad);
    tween::fadeTo(group, 0, 0.7).ease(ease::outQuad).onEnd([&group] { group.setActive(false); });
  };
  tween::scaleTo(group, scale, 0.2).ease(ease::inExpo).onEnd([&group, delayBeforeFadingOut, fadeOut] {
    if (group.isActiveInScene()) tween::after(group, delayBeforeFadingOut, fadeOut);
  });
}

void TweenHelper::ButtonInteractTween(SceneItem* item, bool pressed) {
  if (item) tween::scaleTo(*item, pressed ? 0.9 : 1, 0.1).ease(ease::outQuad);
}
