/*
 * Plays a booster pack from its appearance to its burst as a chain of timed steps. Swelling,
 * shaking and tearing each change their own part of the shared pose_, and ShowPose() hands it to
 * both halves, so they add up in one picture. ShowBooster() puts pose and halves back to the
 * start. OpenByItself() calls it and times the rest; other callers run CardBulge01() and later
 * Burst() themselves.
 */
#include "rewards/pack/BoosterPackController.h"

#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Look.h"

namespace {
constexpr double appearTime = 0.8, lightTime = 5.5;  // seconds
constexpr int tears = 12;
}  // namespace

void BoosterPackController::ShowBooster(int rarity) {
  pose_ = {};
  for (PrizeModel* half : {upperHalf, lowerHalf}) {
    half->setGrade(rarity);
    half->setLocalPosition({});
    half->setTurn({});
  }
  ShowPose();
  foil->setStartColor(Look::rarityLights().value(rarity));
  gold->setStartColor(Look::reward());
  for (SceneItem* light : {glow, effectsObj}) light->setOpacity(1);
  glow->setLocalScale(1);
  effectsObj->setLocalScale(0.6);
  tween::scaleTo(*effectsObj, 1, lightTime);
  flashEffect_01->setLocalScale(0);
  cardPackItems->setLocalScale(0);
  setActive(true);
  tween::scaleTo(*cardPackItems, 1, appearTime).ease(ease::outElastic);
}

void BoosterPackController::OpenByItself(int tier, std::function<void()> onBurst) {
  intensity = tier;
  Q_EMIT intensityChanged();
  // The grade stays within 0 to 6 while intensity keeps the tier as given: tier 9 shows grade 6
  // with intensity 9.
  ShowBooster(std::clamp(tier, 0, 6));
  sounds().youthPackAppears.Play();
  tween::after(*this, appearTime, [this] { CardBulge01(); });
  tween::after(*this, appearTime + fromBulgeToBurst, [this, onBurst = std::move(onBurst)] {
    Burst();
    onBurst();
  });
}

void BoosterPackController::ShowPose() {
  pose_.part = PackPose::Part::Upper;
  upperHalf->setPack(pose_);
  pose_.part = PackPose::Part::Lower;
  lowerHalf->setPack(pose_);
}

void BoosterPackController::Swell(std::array<float, 3> sizes) {
  // The start is copied because each frame overwrites the sizes. From 1 to 1.2, a share of 0.5
  // gives 1.1; outBack carries the share past 1 for a moment, so the pack overshoots.
  const auto from = pose_.bones;
  tween::value(*this, 0, 1, 0.2, [this, from, sizes](double share) {
    for (std::size_t i = 0; i < sizes.size(); ++i) {
      pose_.bones[i].size = from[i].size + (sizes[i] - from[i].size) * float(share);
    }
    ShowPose();
  }).ease(ease::outBack);
}

void BoosterPackController::CardBulge01() {
  Swell({1.15f, 1.2f, 1.15f});
  tween::after(*this, 0.2, [this] { CardBulge02(); });
}

void BoosterPackController::CardBulge02() {
  Swell({1, 1, 1});
  // Goes on until Burst() cancels it. Twelve steps of 0.07 seconds take about 0.84, just within
  // the 0.9 that fromBulgeToBurst leaves after the first swell.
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

// Moves the middle bone against the others. It writes heights only and Swell() sizes only, so
// neither overwrites the other.
void BoosterPackController::CardShake() {
  tween::value(*this, 0, 1, 0.05, [this](double share) {
    for (std::size_t i = 0; i < pose_.bones.size(); ++i)
      pose_.bones[i].height = (i == 1 ? -0.03f : 0.03f) * float(share);
    ShowPose();
  }).pingPong(10);
}

void BoosterPackController::TearEnabler() { pose_.torn = std::min(1.0f, pose_.torn + 1.0f / tears); }

void BoosterPackController::Burst() {
  // Has to come first: the call that hides the pack, set below, has the same owner and would be
  // dropped too. Without it the tearing would raise torn again after its reset.
  tweens().cancel(*this);
  tweens().cancelCalls(*this);
  sounds().youthPackExplodes.Play();
  tween::scaleTo(*flashEffect_01, 7, 0.05);
  tween::turnTo(*flashEffect_01, {0, 0, 180}, 1);
  tween::scaleTo(*flashEffect_01, 0, 0.8).delay(0.05);
  for (SceneItem* light : {glow, sparkles, effectsObj}) tween::fadeTo(*light, 0, 0.3);
  pose_.torn = 0;  // no light shines through any more
  ShowPose();
  Throw(*upperHalf, {900, 800}, 130);
  Throw(*lowerHalf, {-160, -900}, -40);
  for (ParticleSystem* pieces : {foil, gold}) pieces->play();
  tween::after(*this, 1.5, [this] { setActive(false); });
}

/// Out of the picture, however high that is.
void BoosterPackController::Throw(SceneItem& half, QPointF way, float turn) {
  constexpr double flight = 0.7;  // seconds
  tween::moveTo(half, way, flight).ease(ease::inQuad);
  tween::turnTo(half, {0, 0, turn}, flight).ease(ease::inQuad);
}
