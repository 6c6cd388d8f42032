/*
 * Checks the fingers once a frame. While player_ is 0, presses are remembered until one lasts long
 * enough or drags the grip, which lifts the player under it; from then on the picture follows that
 * one finger, and other presses are ignored, until it ends, is cancelled or is gone.
 */
#include "tactics/pitch/FlyingMan.h"

#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"

void FlyingMan::componentComplete() {
  SceneItem::componentComplete();
  picture->setActive(false);
  eachFrame([this] { followFingers(); });
}

void FlyingMan::followFingers() {
  for (const Touch& finger : pointer().touches()) {
    if (!player_) watchFinger(finger);
  }
  if (player_) carry();
}

void FlyingMan::watchFinger(const Touch& finger) {
  if (finger.phase == Touch::Phase::Began) {
    presses_[finger.id] = {gameClock().time(), finger.position, isGrip && isGrip(finger.position)};
    return;
  }
  const auto press = presses_.find(finger.id);
  if (press == presses_.end()) return;
  if (finger.phase == Touch::Phase::Ended || finger.phase == Touch::Phase::Cancelled) {
    presses_.erase(press);
  } else if (pointer().isPressing(finger.id) && isPickingUp(finger, press->second)) {
    // The press leaves the map before the pick-up is tried, so a finger that finds no player there
    // has to be put down anew.
    pickUp(finger, presses_.extract(press).mapped().position);
  }
}

/// A finger that has wandered off scrolls or swipes, unless it has the grip. It may come back.
bool FlyingMan::isPickingUp(const Touch& finger, const Press& press) const {
  constexpr double trembling = 4, reach = 20;  // pixels
  const QPointF way = finger.position - press.position;
  const double farthest = std::max(std::abs(way.x()), std::abs(way.y()));
  if (press.isByGrip && farthest > trembling) return true;
  // Only the present distance counts: held for 0.4 seconds, a finger 15 pixels away picks up and
  // one 25 away doesn't. By the grip, 5 pixels are enough at once.
  return farthest <= reach && gameClock().time() - press.time > longPress;
}

void FlyingMan::pickUp(const Touch& finger, QPointF place) {
  const Zarvo::MatchPlayer* player = playerAt(place);
  if (!player) return;
  presses_.clear();
  pointer().handOver(finger.id, *this);
  player_ = player->id;
  finger_ = finger.id;
  // He may still be flying home from the last drop, and that tween would pull the picture off the
  // finger.
  tweens().cancel(*picture);
  picture->SetTexture(*player);
  picture->setActive(true);
  moveTo(finger.position);
  home_ = picture->localPosition();
  onPick(player_);
}

void FlyingMan::carry() {
  const Touch* finger = pointer().touch(finger_);
  if (!finger || finger->phase == Touch::Phase::Cancelled) return drop({});
  moveTo(finger->position);
  if (finger->phase == Touch::Phase::Ended) drop(finger->position);
}

void FlyingMan::moveTo(QPointF position) {
  const QSizeF screen = stage().screenSize();
  // From pixels counted from the corner to canvas units counted from the middle: at scale 2 on a
  // screen of 1000 by 600, (700, 300) becomes (100, 0).
  picture->setWorldPosition((position - QPointF(screen.width(), screen.height()) / 2) / stage().canvasScale());
}

/// Without a place he flies back.
void FlyingMan::drop(std::optional<QPointF> place) {
  const qint64 player = std::exchange(player_, 0);
  const bool mayStay = place && onDrop(player, *place);
  onLetGo();
  if (mayStay) return picture->setActive(false);
  tween::moveTo(*picture, home_, 0.2).ease(ease::outCubic).onEnd([this] { picture->setActive(false); });
}
