/*
 * Each way of showing takes away the old hand and spawns a new one, so at most one belongs to this
 * object. The pointer becomes null by itself if the hand is destroyed elsewhere.
 */
#include "ui/lessons/TutorialHand.h"

#include "ui/navigation/PageManager.h"

void TutorialHand::pointAt(const SceneItem& item, QPointF away) {
  hide();
  hand_ = TutorialHandController::SpawnTutorialHand();
  if (hand_) hand_->PointAt(item, away);
}

void TutorialHand::pointBeside(const SceneItem& item) {
  hide();
  hand_ = TutorialHandController::SpawnTutorialHand();
  if (hand_) hand_->PointBeside(item);
}

void TutorialHand::swipeAbove(const SceneItem& item, TutorialHandController::TutorialHandState way, double aside) {
  hide();
  hand_ = TutorialHandController::SpawnTutorialHand();
  if (hand_) hand_->SwipeAbove(item, way, aside);
}

void TutorialHand::hide() {
  // The destructor comes here too, perhaps when the page manager no longer exists, so it is asked
  // for only if it is there.
  if (hand_ && PageManager::IsInstantiated()) PageManager::Instance().RemoveObjectFromEffectLayer(*hand_);
  hand_.clear();
}
