#include "ui/effects/Motions.h"

#include <QRandomGenerator>
#include <array>
#include <cmath>
#include <numbers>

#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Look.h"
#include "platform/scene/childrenOf.h"
#include "ui/effects/ParticleSpawner.h"

namespace {

/// A whole number, the highest included.
int randomBetween(int lowest, int highest) { return QRandomGenerator::global()->bounded(lowest, highest + 1); }

constexpr std::array<QPointF, 10> sparkGoals{QPointF{0, -100}, {0, 100}, {100, 0},   {-100, 0}, {50, -100},
                                             {-100, 70},       {80, 80}, {-70, -70}, {70, -70}, {-40, 40}};

/// An icon's way out of an explosion, and when it leaves for the target and arrives there. All times are in seconds.
struct Flight {
  QPointF place;
  double thrown = 0;
  double leaves = 0, arrives = 0;
};
constexpr std::array<Flight, 10> explosion{Flight{{-70, -70}, 0, 0.3, 0.8}, {{-70, 100}, 0, 0.3, 0.8},
                                           {{100, 75}, 0.05, 0.3, 0.8},     {{105, -25}, 0, 0.4, 0.9},
                                           {{60, 15}, 0, 0.4, 0.9},         {{-90, -90}, 0, 0.4, 0.9},
                                           {{130, 130}, 0, 0.5, 0.9},       {{-40, -50}, 0.05, 0.5, 0.9},
                                           {{15, 60}, 0.05, 0.5, 0.9},      {{-80, 50}, 0, 0.5, 0.9}};

/// Until it must have been seen. Then the device rests, too.
void callAFewTimes(const SceneItem& item, double first, double interval, std::function<void()> call) {
  for (int time = 0; time < Look::calls(); ++time) tween::after(item, first + time * interval, call);
}

}  // namespace

void NotificationPulseScript::onEnable() {
  callAFewTimes(*this, 0.5, 2, [this] { Pulse(); });
}

void NotificationPulseScript::onDisable() { tweens().cancelCalls(*this); }

void NotificationPulseScript::Pulse() {
  tween::scaleTo(*this, 1.1, 0.8).ease(ease::inSine);
  tween::scaleTo(*this, 1, 0.8).delay(0.8).ease(ease::outSine);
}

void ShineRotation::onEnable() {
  setOpacity(0);
  setLocalScale(0);
  callAFewTimes(*this, 0.5, 4, [this] { ActivateStar(); });
}

void ShineRotation::onDisable() { tweens().cancelCalls(*this); }

void ShineRotation::ActivateStar() {
  setTurn({});
  tween::fadeTo(*this, 1, 0.5).ease(ease::inCubic);
  tween::turnTo(*this, {0, 0, 720}, 0.7);
  tween::scaleTo(*this, 1, 0.5);
  tween::scaleTo(*this, 0, 0.4).delay(0.5).ease(ease::outCubic);
  tween::fadeTo(*this, 0, 0.4).delay(0.5).ease(ease::outCubic);
}

void Shine::onEnable() {
  setLocalScale(0);
  callAFewTimes(*this, randomBetween(1, 4), randomBetween(5, 9), [this] { StartShine(); });
}

void Shine::onDisable() { tweens().cancelCalls(*this); }

void Shine::StartShine() {
  const double share = QRandomGenerator::global()->generateDouble();
  const double size = blitz_ ? 0.1 + 0.4 * share : 0.4 + 0.6 * share;
  tween::scaleTo(*this, size, blitz_ ? 0.09 : 0.3);
  tween::turnTo(*this, {0, 0, float(randomBetween(-30, 29))}, 0.5);
  tween::scaleTo(*this, 0, 0.3).delay(blitz_ ? 0.1 : 0.3);
}

void ButtonShine::KickOffShine(int leagueID) {
  if (leagueID == currentID_) return;
  currentID_ = leagueID;
  tweens().cancel(*this);
  setOpacity(0);
  setLocalPosition({-194.4, 1.3});
  tween::moveXTo(*this, 198.2, 0.3);
  tween::fadeTo(*this, 0.6, 0.1);
  tween::fadeTo(*this, 0, 0.2).delay(0.1);
}

void ActivateSwoosh::goSwoosh() {
  tweens().cancel(*this);
  setActive(true);
  setOpacity(1);
  setLocalPosition({-223, localPosition().y()});
  tween::moveXTo(*this, 226, 0.4).ease(ease::outQuad);
  tween::fadeTo(*this, 0, 0.4).ease(ease::inOutQuad);
  if (!theButton) return;
  tween::scaleTo(*theButton, 0.9, 0.1).ease(ease::outQuad);
  tween::scaleTo(*theButton, 1, 0.1).delay(0.1).ease(ease::outQuad);
}

void SwooshPlayButton::ActivatePlaySwoosh() {
  tweens().cancel(*this);
  setLocalPosition({0, localPosition().y()});
  setOpacity(0.5);
  tween::fadeTo(*this, 0, 0.5).ease(ease::outQuad);
  tween::moveXTo(*this, 80, 0.5).ease(ease::outQuad);
}

void SwooshConfirmation::onEnable() {
  tweens().cancel(*this);
  setLocalPosition({-160, localPosition().y()});
  setOpacity(0.3);
  tween::moveXTo(*this, 160, 0.3).ease(ease::outQuad);
  tween::fadeTo(*this, 0, 0.3).ease(ease::outQuad).onEnd([this] { setActive(false); });
}

void SwooshCountry::onEnable() {
  tweens().cancel(*this);
  setLocalPosition({-158, localPosition().y()});
  setOpacity(0.3);
  tween::moveXTo(*this, 160, 0.4).ease(ease::outQuad);
  tween::fadeTo(*this, 0, 0.4).ease(ease::outQuad);
  tween::after(*this, 0.5, [this] { setActive(false); });
}

void WindowSlamEffect::onEnable() {
  constexpr std::array flights{0.15, 0.1, 0.2, 0.1, 0.2, 0.15, 0.2, 0.1, 0.15, 0.2};  // seconds of each spark
  line_->setOpacity(0);
  tween::fadeTo(*line_, 0.5, 0.1).ease(ease::outExpo);
  tween::fadeTo(*line_, 0, 0.1).delay(0.1).ease(ease::outExpo);
  sparks_->setOpacity(0);
  sparks_->setLocalPosition({0, sparks_->localPosition().y()});
  tween::fadeTo(*sparks_, 1, 0.05).ease(ease::outExpo);
  tween::moveXTo(*sparks_, 200, 0.13).ease(ease::outCubic);
  std::size_t next = 0;
  for (SceneItem* spark : childrenOf<SceneItem>(*sparks_)) {
    spark->setOpacity(1);
    tween::fadeTo(*spark, 0, flights[next++ % flights.size()]).delay(0.1).ease(ease::outQuad);
  }
}

void FlashEffect::onEnable() {
  tweens().cancel(*this);
  setOpacity(0);
  tween::fadeTo(*this, 1, 0.3);
  tween::fadeTo(*this, 0, 0.3).delay(0.3);
}

void Blip::onEnable() {
  setLocalScale(1);
  setOpacity(1);
  tween::scaleTo(*this, inwards_ ? 0 : 2, 1).repeat();
  if (!inwards_) tween::fadeTo(*this, 0, 1).repeat();
}

void Blip::onDisable() { tweens().cancel(*this); }

void GlowRotate::onEnable() {
  setTurn({});
  Tween& turn = tween::turnBy(*this, {0, 0, float(rotateTo_)}, rotateTime_);
  rests_ ? turn.ease(ease::outSine) : turn.repeat();
}

void GlowRotate::onDisable() { tweens().cancel(*this); }

void LogoRoll::doButton() {
  tweens().cancel(*this);
  setTurn({});
  tween::turnBy(*this, {0, 0, 720}, 0.4).ease(ease::outQuad);
}

void FloatWobble::onStart() {
  const QPointF home = localPosition();
  const int offset = randomBetween(0, 99);
  eachFrame([this, home, offset] {
    if (stop) return;
    const double swing = std::sin(frequency_ * (gameClock().time() + offset) * std::numbers::pi);
    setLocalPosition(home + QPointF(0, amplitude_ * swing));
  });
}

void GlobeSpin::onStart() {
  eachFrame([this] { setTurn(turn() - QVector3D(0, float(gameClock().deltaTime() * spinRatio_), 0)); });
}

void TexScroll::onStart() {
  eachFrame([this] {
    if (!shouldAnimate_) return;
    const QPointF now = uvOffset_ + uvAnimationRate_ * gameClock().deltaTime();
    uvOffset_ = {now.x() - std::floor(now.x()), now.y() - std::floor(now.y())};
    Q_EMIT scrolled();
  });
}

void GhostCardAnimation::onEnable() {
  tweens().cancel(*this);
  setLocalScale(0);
  setLocalPosition(startPosition_);
  tween::moveTo(*this, endPosition_, speed_).delay(delay_);
  tween::scaleTo(*this, endSize_, speed_).delay(delay_);
}

void ParticleExplosionsScript::onEnable() {
  tweens().cancel(*this);
  setOpacity(0);
  setLocalScale(1);
  tween::fadeTo(*this, 1, 0.1).delay(0.1);
  tween::scaleTo(*this, 20, 0.3);
  tween::fadeTo(*this, 0, 0.05).delay(0.3).onEnd([this] { setActive(false); });
}

void ExplosionScript::onEnable() {
  constexpr double burst = 0.3;
  ParticleSpawner::StaticSpawner(*this, nullptr, ParticleType::Plus, 0, 0, EffectType::Flash2, true);
  auto flight = explosion.begin();
  for (SceneItem* icon : childrenOf<SceneItem>(*this)) {
    if (flight == explosion.end()) return;
    const auto& [place, thrown, leaves, arrives] = *flight++;
    tweens().cancel(*icon);
    icon->setActive(true);
    icon->setLocalPosition({});
    tween::moveTo(*icon, place, burst - thrown).delay(thrown).ease(ease::inOutCubic);
    tween::moveToItem(*icon, *target_, arrives - leaves).delay(leaves).ease(ease::inOutCubic).onEnd([icon] {
      icon->setActive(false);
    });
  }
}

void ParticleSystemScript::onEnable() {
  tweens().cancel(*this);
  tweens().cancelCalls(*this);
  tween::after(*this, 0.35, [this] { RetractParticles(); });
  setOpacity(0);
  tween::fadeTo(*this, 1, 0.05);
  auto goal = sparkGoals.begin();
  for (SceneItem* spark : Sparks()) {
    tweens().cancel(*spark);
    spark->setLocalPosition({});
    tween::moveTo(*spark, *goal++, 0.1).ease(ease::outCubic);
  }
}

std::vector<SceneItem*> ParticleSystemScript::Sparks() const {
  std::vector<SceneItem*> found;
  for (QQuickItem* child : childItems()) {
    auto* spark = qobject_cast<SceneItem*>(child);
    if (spark && found.size() < sparkGoals.size()) found.push_back(spark);
  }
  return found;
}

void ParticleSystemScript::RetractParticles() {
  for (SceneItem* spark : Sparks()) tween::moveTo(*spark, {}, 0.2);
  tween::fadeTo(*this, 0, 0.05).delay(0.2);
}
