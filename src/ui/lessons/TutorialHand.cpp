#include "ui/lessons/TutorialHand.h"

#include "ui/navigation/PageManager.h"

void TutorialHand::pointAt(const SceneItem& item, QPointF away) {
  hide();
  hand_ = TutorialHandController::SpawnTutorialHand(0, 0, TutorialHandController::TutorialHandState::CLICK);
  if (hand_) hand_->PointAt(item, away);
}

void TutorialHand::swipe(double x, double y, TutorialHandController::TutorialHandState way) {
  hide();
  hand_ = TutorialHandController::SpawnTutorialHand(x, y, way);
}

void TutorialHand::hide() {
  if (hand_ && PageManager::IsInstantiated()) PageManager::Instance().RemoveObjectFromEffectLayer(*hand_);
  hand_.clear();
}
