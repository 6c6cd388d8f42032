#include "ui/lessons/TutorialHandController.h"

#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

namespace {

// In units.
constexpr double swipeWay = 110;
constexpr double right = 56, below = 44;  // of its middle: what is seen of it

void press(SceneItem& hand, double seconds) { tween::scaleTo(hand, 0.82, seconds).ease(ease::inOutQuad).pingPong(); }

void swipe(SceneItem& hand, double way) {
  hand.setLocalPosition({-way / 2, 0});
  tween::moveXTo(hand, way / 2, 0.9).ease(ease::inOutQuad).repeat();
  tween::fadeTo(hand, 0, 0.9).ease(ease::inQuint).repeat();
}

}  // namespace

void TutorialHandController::SetupHand(TutorialHandState state) {
  tweens().cancel(*hand);
  hand->setLocalScale(1);
  hand->setLocalPosition({0, 0});
  hand->setOpacity(1);
  switch (state) {
    case TutorialHandState::CLICK:
      return press(*hand, 0.35);
    case TutorialHandState::SWIPE_RIGHT:
      return swipe(*hand, swipeWay);
    case TutorialHandState::SWIPE_LEFT:
      return swipe(*hand, -swipeWay);
    case TutorialHandState::LONG_PRESS_ON_TACTICS:
      return press(*hand, 1);
    case TutorialHandState::LONG_PRESS_TWEEN_TACTICS:
      tween::moveYTo(*hand, swipeWay, 1.2).ease(ease::inOutCubic).delay(0.5).repeat();
      return press(*hand, 1);
  }
}

void TutorialHandController::componentComplete() {
  SceneItem::componentComplete();
  frameLoop().eachFrameLate(*this, [this] { Follow(); });
}

void TutorialHandController::PointAt(const SceneItem& item, QPointF away) {
  reach_ = 0;
  ShowAt(item, away, TutorialHandState::CLICK);
}

void TutorialHandController::SwipeAbove(const SceneItem& item, TutorialHandState way, double aside) {
  reach_ = swipeWay / 2;
  ShowAt(item, {aside, item.height() / 2 + below}, way);
}

void TutorialHandController::ShowAt(const SceneItem& item, QPointF away, TutorialHandState state) {
  item_ = &item;
  away_ = away;
  SetupHand(state);
  Follow();
}

void TutorialHandController::Follow() {
  if (!item_) return;
  const SceneItem& canvas = *stage().canvas();
  const QPointF place = item_->worldPosition() + away_;
  setWorldPosition(
      {qMin(place.x(), canvas.width() / 2 - right - reach_), qMax(place.y(), below - canvas.height() / 2)});
  const SceneItem* open = Modal::Instance().CurrentContent();  // nobody can follow the hand through a message
  const bool isCovered = open && !open->isAncestorOf(item_);
  const bool isAside = std::abs(item_->worldPosition().x()) > canvas.width() / 2;  // on another tab of the page
  setOpacity(isCovered || isAside || !item_->isActiveInScene() ? 0 : 1);
}

TutorialHandController* TutorialHandController::SpawnTutorialHand() {
  PageManager& pages = PageManager::Instance();
  auto* hand = copyTemplate<TutorialHandController>("Effects/TutorialHandController", pages.effectsLayer);
  if (hand) pages.MoveObjectToEffectLayer(*hand);
  return hand;
}
