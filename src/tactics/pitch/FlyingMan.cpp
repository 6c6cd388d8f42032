#include "tactics/pitch/FlyingMan.h"

#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"

void FlyingMan::componentComplete() {
  SceneItem::componentComplete();
  picture->setActive(false);
  eachFrame([this] { FollowFinger(); });
}

void FlyingMan::FollowFinger() {
  if (pointer().touches().empty()) return;
  const Touch& finger = pointer().touches().front();
  const bool isOver = finger.phase == Touch::Phase::Ended || finger.phase == Touch::Phase::Cancelled;
  if (player_) {
    MoveTo(finger.position);
    if (isOver) Drop(finger);
  } else if (isOver) {
    press_.reset();
  } else if (finger.phase == Touch::Phase::Began) {
    press_ = {gameClock().time(), finger.position, isGrip && isGrip(finger.position)};
  } else if (press_ && isPickingUp(finger)) {
    PickUp(finger);
  }
}

/// A finger that has wandered off scrolls or swipes, unless it has the grip. It may come back.
bool FlyingMan::isPickingUp(const Touch& finger) const {
  constexpr double trembling = 4, reach = 20;  // pixels
  const QPointF way = finger.position - press_->position;
  const double farthest = std::max(std::abs(way.x()), std::abs(way.y()));
  if (press_->isByGrip && farthest > trembling) return true;
  return farthest <= reach && gameClock().time() - press_->time > longPress;
}

void FlyingMan::PickUp(const Touch& finger) {
  const Zarvo::MatchPlayer* player = playerAt(press_->position);
  press_.reset();
  if (!player) return;
  pointer().letGo();
  player_ = player->id;
  tweens().cancel(*picture);
  picture->SetTexture(*player);
  picture->setActive(true);
  MoveTo(finger.position);
  home_ = picture->localPosition();
  onPick(player_);
}

void FlyingMan::MoveTo(QPointF position) {
  const QSizeF screen = stage().screenSize();
  picture->setWorldPosition((position - QPointF(screen.width(), screen.height()) / 2) / stage().canvasScale());
}

void FlyingMan::Drop(const Touch& finger) {
  const qint64 player = std::exchange(player_, 0);
  const bool mayStay = finger.phase == Touch::Phase::Ended && onDrop(player, finger.position);
  onLetGo();
  if (mayStay) return picture->setActive(false);
  tween::moveTo(*picture, home_, 0.2).ease(ease::outCubic).onEnd([this] { picture->setActive(false); });
}
