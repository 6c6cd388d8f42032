#include "rewards/opening/RewardChest.h"

#include "platform/motion/ItemTween.h"

void RewardChest::Spawn(int rarity, QPointF place, double size, double delay) {
  setActive(true);
  isInteractable = false;
  model->setGrade(rarity);
  setLocalPosition(place);
  setLocalScale(0);
  tween::scaleTo(*this, size, 1).delay(delay).ease(ease::outElastic);
  tween::after(*this, delay + 0.6, [this] {
    isInteractable = true;
    GiftSwayAnim();
  });
}

void RewardChest::GiftSwayAnim() {
  tween::moveYTo(*model, 12, 1.5).ease(ease::inOutSine).pingPong();
  tween::turnTo(*model, {0, 0, 2}, 1.1).ease(ease::inOutSine).pingPong();
}

void RewardChest::Open(std::function<void()> onOpen) {
  tweens().cancel(*model);
  moveToFront();
  constexpr double growTime = 0.9, trembleTime = 0.05, lidTime = 0.45;
  tween::moveTo(*this, {0, -40}, growTime).ease(ease::outExpo);
  tween::scaleTo(*this, 1.35, growTime).ease(ease::outCubic);
  tween::turnTo(*model, {0, 0, -3}, trembleTime).delay(growTime * 0.6).pingPong(5);
  tween::value(*model, 0, 1, lidTime, [this](double share) { model->setOpenness(share); })
      .delay(growTime + 0.1)
      .ease(ease::outBack);
  tween::after(*this, growTime + 0.1 + lidTime / 2, std::move(onOpen));
}

void RewardChest::ShrinkAway() {
  tween::scaleTo(*this, 0, 0.4).ease(ease::outExpo).onEnd([this] { setActive(false); });
}

void RewardChest::FallAway() {
  tweens().cancel(*model);
  tween::scaleTo(*this, 0, 0.7).delay(0.1);
  tween::moveYTo(*this, localPosition().y() - 700, 0.8).delay(0.1).ease(ease::inCirc).onEnd([this] {
    setActive(false);
  });
}
