/*
 * Hides the children of an item whenever it is enabled and brings them in again one after the
 * other. Tweens still running are cancelled first, as they would work against the new start.
 */
#include "first_steps/browser/Entries.h"

#include "platform/motion/ItemTween.h"
#include "platform/scene/childrenOf.h"

void ClubAnimation::onEnable() {
  double delay = 0;
  for (SceneItem* club : childrenOf<SceneItem>(*this)) {
    tweens().cancel(*club);
    club->setOpacity(0);
    tween::fadeTo(*club, 1, 0.3).delay(delay).ease(ease::inCirc);
    delay += 0.05;
  }
}

void SelectTeamTween::onEnable() {
  constexpr double pause = 1, move = 0.4, away = 600;  // seconds, units
  const auto panels = childrenOf<SceneItem>(*this);
  // The places are noted only once. On a later showing a panel might be caught on its way and its
  // wrong place kept.
  if (homes_.empty()) std::ranges::transform(panels, std::back_inserter(homes_), &SceneItem::localPosition);
  double delay = pause;
  for (std::size_t i = 0; i < panels.size(); ++i) {
    SceneItem& panel = *panels[i];
    tweens().cancel(panel);
    panel.setOpacity(0);
    panel.setLocalPosition(homes_[i] + QPointF(away, 0));
    tween::fadeTo(panel, 1, 0.35).delay(delay).ease(ease::inQuart);
    tween::moveTo(panel, homes_[i], move).delay(delay).ease(ease::inQuart);
    // The panels start after 1, 1.4 and 1.8 seconds and so on, each when the move before it ends.
    delay += move;
  }
}
