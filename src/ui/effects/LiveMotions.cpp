#include "ui/effects/LiveMotions.h"

#include <QRandomGenerator>

#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"

void LiveBallAnimation::onEnable() {
  tween::moveYTo(*this, moveUpTo, 0.5).ease(ease::outCirc);
  tween::after(*this, 0.6, [this] { Down(); });
}

void LiveBallAnimation::onDisable() {
  tweens().cancel(*this);
  tweens().cancelCalls(*this);
}

void LiveBallAnimation::Down() {
  tween::moveYTo(*this, moveDownTo, 0.5).ease(ease::inQuad).onEnd([this] {
    tween::scaleTo(*this, QPointF(1, 0.8), 0.15).onEnd([this] { Up(); });
  });
}

void LiveBallAnimation::Up() {
  tween::scaleTo(*this, 1, 0.1).onEnd([this] {
    tween::moveYTo(*this, moveUpTo, 0.5).ease(ease::outQuad);
    tween::after(*this, 0.55, [this] { Down(); });
  });
}

void LiveMatchEffect::onEnable() { tween::scaleTo(*this, 1.1, 1).ease(ease::inOutQuad).pingPong(); }

void LiveMatchEffect::onDisable() {
  tweens().cancel(*this);
  setLocalScale(1);
}

void BlitzHolder::onStart() {
  for (QQuickItem* item : childItems()) {
    auto* object = qobject_cast<SceneItem*>(item);
    if (!object) continue;
    object->setActive(false);
    objectpool_.push_back(object);
  }
  if (!objectpool_.empty()) eachFrame([this] { Step(); });
}

void BlitzHolder::Step() {
  elapsedTime_ += gameClock().deltaTime();
  if (elapsedTime_ < repeaTime) return;
  elapsedTime_ -= repeaTime;
  Blitz();
}

void BlitzHolder::Blitz() {
  if (current_) current_->setActive(false);
  current_ = objectpool_[QRandomGenerator::global()->bounded(quint32(objectpool_.size()))];
  current_->setActive(true);
  current_->setLocalScale(0);
  tween::scaleTo(*current_, 1.1, 0.1).ease(ease::outQuad);
  tween::scaleTo(*current_, 0, 0.1).delay(0.1);
}
