#include "rewards/pack/BoosterPackController.h"

#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"

namespace {
constexpr double appearTime = 0.8;  // seconds
constexpr int tears = 12;
}  // namespace

void BoosterPackController::ShowBooster(int rarity) {
  pose_ = {};
  cardPackItems->setGrade(rarity);
  cardPackItems->setPack(pose_);
  for (SceneItem* light : {glow, effectsObj, static_cast<SceneItem*>(cardPackItems)}) light->setOpacity(1);
  glow->setLocalScale(1);
  flashEffect_01->setLocalScale(0);
  cardPackItems->setLocalScale(0);
  setActive(true);
  tween::scaleTo(*cardPackItems, 1, appearTime).ease(ease::outElastic);
}

void BoosterPackController::OpenByItself(int tier, std::function<void()> onBurst) {
  intensity = tier;
  Q_EMIT intensityChanged();
  ShowBooster(std::clamp(tier, 0, 6));
  sounds().youthPackAppears.Play();
  tween::after(*this, appearTime, [this] { CardBulge01(); });
  tween::after(*this, appearTime + fromBulgeToBurst, [this, onBurst = std::move(onBurst)] {
    Burst();
    onBurst();
  });
}

void BoosterPackController::Swell(std::array<float, 3> sizes) {
  const auto from = pose_.bones;
  tween::value(*this, 0, 1, 0.2, [this, from, sizes](double share) {
    for (std::size_t i = 0; i < sizes.size(); ++i) {
      pose_.bones[i].size = from[i].size + (sizes[i] - from[i].size) * float(share);
    }
    cardPackItems->setPack(pose_);
  }).ease(ease::outBack);
}

void BoosterPackController::CardBulge01() {
  Swell({1.15f, 1.2f, 1.15f});
  tween::after(*this, 0.2, [this] { CardBulge02(); });
}

void BoosterPackController::CardBulge02() {
  Swell({1, 1, 1});
  tween::every(*this, 0, 0.07, [this] { TearEnabler(); });
  tween::after(*this, 0.1, [this] { IntenseStartEffects(); });
  tween::after(*this, 0.2, [this] { StartEffects(); });
  tween::after(*this, 0.3, [this] { CardShake(); });
  tween::after(*this, 0.4, [this] { Swell({1.15f, 1.2f, 1.15f}); });
}

void BoosterPackController::IntenseStartEffects() { tween::scaleTo(*glow, 1.6, 1.2); }

void BoosterPackController::StartEffects() {
  sparkles->setLocalScale(1);
  tween::fadeTo(*sparkles, 1, 0.5).pingPong(1);
  tween::scaleTo(*sparkles, 1.6, 1.1);
}

void BoosterPackController::CardShake() {
  tween::value(*this, 0, 1, 0.05, [this](double share) {
    for (std::size_t i = 0; i < pose_.bones.size(); ++i)
      pose_.bones[i].height = (i == 1 ? -0.03f : 0.03f) * float(share);
    cardPackItems->setPack(pose_);
  }).pingPong(10);
}

void BoosterPackController::TearEnabler() { pose_.torn = std::min(1.0f, pose_.torn + 1.0f / tears); }

void BoosterPackController::Burst() {
  tweens().cancel(*this);
  tweens().cancelCalls(*this);
  sounds().youthPackExplodes.Play();
  tween::scaleTo(*flashEffect_01, 7, 0.05);
  tween::turnTo(*flashEffect_01, {0, 0, 180}, 1);
  tween::scaleTo(*flashEffect_01, 0, 0.8).delay(0.05);
  for (SceneItem* light : {glow, sparkles, effectsObj}) tween::fadeTo(*light, 0, 0.3);
  tween::fadeTo(*cardPackItems, 0, 0.3).delay(0.15);
  tween::value(*this, 0, 1, 0.45, [this](double share) {
    pose_.apart = float(share);
    cardPackItems->setPack(pose_);
  }).ease(ease::outCubic);
  tween::after(*this, 1.1, [this] { setActive(false); });
}
