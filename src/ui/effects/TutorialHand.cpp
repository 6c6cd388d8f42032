#include "ui/effects/TutorialHand.h"

#include "ui/navigation/PageManager.h"

void TutorialHand::pointAt(const SceneItem& item, QPointF away) {
  hide();
  const QPointF place = item.worldPosition() + away;
  hand_ =
      TutorialHandController::SpawnTutorialHand(place.x(), place.y(), TutorialHandController::TutorialHandState::CLICK);
}

void TutorialHand::swipe(double x, double y, TutorialHandController::TutorialHandState way) {
  hide();
  hand_ = TutorialHandController::SpawnTutorialHand(x, y, way);
}

void TutorialHand::hide() {
  if (hand_ && PageManager::IsInstantiated()) PageManager::Instance().RemoveObjectFromEffectLayer(*hand_);
  hand_.clear();
}
