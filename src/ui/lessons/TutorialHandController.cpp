/*
 * Puts a copied hand on the effects layer and keeps it at its target. The public methods store the
 * target, the offset and the reach, start the gesture and place the hand at once; from then on
 * Follow() places it anew each frame. The gesture moves the inner hand, while Follow() moves and
 * hides the whole item, so the two don't disturb each other. Positions count from the middle of
 * the canvas, with y upwards.
 */
#include "ui/lessons/TutorialHandController.h"

#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/MainButton.h"

namespace {

// In units.
constexpr double swipeWay = 110;
constexpr double right = 56, below = 44;       // of its middle: what is seen of it
// Used only to decide whether there is room beside an item; the hand is then pushed back by up to
// these amounts to stay on the screen.
constexpr double mostAside = 10, mostUp = 30;  // so far from its corner it still covers no words

void press(SceneItem& hand, double seconds) { tween::scaleTo(hand, 0.82, seconds).ease(ease::inOutQuad).pingPong(); }

// A negative way swipes to the left: -110 starts at 55 and ends at -55. The fade is steep only
// near the end, so the hand is seen for most of its way before it starts again.
void swipe(SceneItem& hand, double way) {
  hand.setLocalPosition({-way / 2, 0});
  tween::moveXTo(hand, way / 2, 0.9).ease(ease::inOutQuad).repeat();
  tween::fadeTo(hand, 0, 0.9).ease(ease::inQuint).repeat();
}

/// A lesson may have switched it off, or the screen.
bool canBeTapped(const SceneItem& item) {
  const auto* button = qobject_cast<const MainButton*>(&item);
  return item.isEnabled() && (!button || button->IsInteractable());
}

}  // namespace

void TutorialHandController::SetupHand(TutorialHandState state) {
  // Old tweens must go first, or they would go on changing the values that are reset below.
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
      // Holds still for half a second before it drags, while the press below changes only the
      // scale and so can run beside it.
      tween::moveYTo(*hand, swipeWay, 1.2).ease(ease::inOutCubic).delay(0.5).repeat();
      return press(*hand, 1);
  }
}

void TutorialHandController::componentComplete() {
  SceneItem::componentComplete();
  // Placing it late in the frame lets it use the position that the item has by then.
  frameLoop().eachFrameLate(*this, [this] { Follow(); });
}

void TutorialHandController::PointAt(const SceneItem& item, QPointF away) {
  // Must be set before ShowAt(), which already places the hand with it. Zero also marks a tap for
  // the check in Follow().
  reach_ = 0;
  ShowAt(item, away, TutorialHandState::CLICK);
}

void TutorialHandController::PointBeside(const SceneItem& item) {
  PointAt(item);
  // ShowAt() has just cleared this, so it is set afterwards and the hand is placed a second time.
  isBeside_ = true;
  Follow();
}

void TutorialHandController::SwipeAbove(const SceneItem& item, TutorialHandState way, double aside) {
  reach_ = swipeWay / 2;
  // Half the item's height plus the hand's lower part: above an item 60 high, the middle of the
  // hand is 30 + 44 = 74 over the item's middle.
  ShowAt(item, {aside, item.height() / 2 + below}, way);
}

void TutorialHandController::ShowAt(const SceneItem& item, QPointF away, TutorialHandState state) {
  item_ = &item;
  away_ = away;
  isBeside_ = false;
  SetupHand(state);
  Follow();
}

void TutorialHandController::Follow() {
  // No target yet, or it has been destroyed.
  if (!item_) return;
  const SceneItem& canvas = *stage().canvas();
  const QPointF item = item_->worldPosition();
  // A swipe needs room for its reach as well: on a canvas 400 wide the limit is 200 - 56 = 144 for
  // a tap, but 89 for a swipe that goes 55 to either side.
  const double rightmost = canvas.width() / 2 - right - reach_, lowest = below - canvas.height() / 2;
  const QPointF corner(item_->width() / 2, item_->height() / 2);  // the upper one
  // Beside an item of 100 by 40 the offset is (56, -14), just outside its lower right corner to
  // the right and 6 above its lower edge.
  QPointF place = item + (isBeside_ ? QPointF(corner.x() + 6, 6 - corner.y()) : away_);
  const bool hasRoom = place.x() < rightmost + mostAside && place.y() > lowest - mostUp;
  const bool isAbove = isBeside_ && !hasRoom;  // upside down, its finger touches the upper edge
  if (isAbove) place = item + corner + QPointF(-24, 26);
  hand->setTurn({isAbove ? 180.0f : 0, 0, 0});
  // Only the right and lower edges need a limit here.
  setWorldPosition({qMin(place.x(), rightmost), qMax(place.y(), lowest)});
  const SceneItem* open = Modal::Instance().CurrentContent();  // nobody can follow the hand through a message
  // An item inside the open modal keeps its hand.
  const bool isCovered = open && !open->isAncestorOf(item_);
  const bool isAside = std::abs(item_->worldPosition().x()) > canvas.width() / 2;  // on another tab of the page
  // Only a tap needs an item that reacts; a swipe merely takes it as a landmark.
  const bool isOff = reach_ == 0 && !canBeTapped(*item_);
  setOpacity(isCovered || isAside || isOff || !item_->isActiveInScene() ? 0 : 1);
}

TutorialHandController* TutorialHandController::SpawnTutorialHand() {
  PageManager& pages = PageManager::Instance();
  auto* hand = copyTemplate<TutorialHandController>("Effects/TutorialHandController", pages.effectsLayer);
  // The copy may fail, and callers get null then.
  if (hand) pages.MoveObjectToEffectLayer(*hand);
  return hand;
}
