#include "ui/effects/TutorialHand.h"

#include "ui/navigation/PageManager.h"

void TutorialHand::pointAt(const SceneItem& item) {
  hide();
  const QPointF place = item.worldPosition();
  hand_ =
      TutorialHandController::SpawnTutorialHand(place.x(), place.y(), TutorialHandController::TutorialHandState::CLICK);
}

void TutorialHand::hide() {
  if (hand_ && PageManager::IsInstantiated()) PageManager::Instance().RemoveObjectFromEffectLayer(*hand_);
  hand_.clear();
}
