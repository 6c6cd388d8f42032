/*
 * Keeps at most one tutorial hand on the effects layer: each new one first removes the last.
 */
#include "ui/effects/TutorialHand.h"

#include "platform/scene/Stage.h"
#include "ui/navigation/PageManager.h"

void TutorialHand::pointAt(const SceneItem& item, QPointF away) {
  hide();
  constexpr double half = 44;  // of what is seen of it
  const SceneItem& canvas = *stage().canvas();
  const QPointF place = item.worldPosition() + away;
  // Held back at the right and lower edges only: on a canvas 1000 wide, x = 490 becomes 456.
  hand_ = TutorialHandController::SpawnTutorialHand(qMin(place.x(), canvas.width() / 2 - half),
                                                    qMax(place.y(), half - canvas.height() / 2),
                                                    TutorialHandController::TutorialHandState::CLICK);
}

void TutorialHand::swipe(double x, double y, TutorialHandController::TutorialHandState way) {
  hide();
  hand_ = TutorialHandController::SpawnTutorialHand(x, y, way);
}

void TutorialHand::hide() {
  // The hand or the page manager may already be gone when the destructor calls this.
  if (hand_ && PageManager::IsInstantiated()) PageManager::Instance().RemoveObjectFromEffectLayer(*hand_);
  hand_.clear();
}
