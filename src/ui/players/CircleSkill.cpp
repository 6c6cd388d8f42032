/*
 * Drives one ring with a number in it. A setup stops what is still moving, stores quality, sum and
 * maximum, and then either jumps to the end state or fills the ring from empty, with the number
 * and the flash timed to it. The share of the ring goes through SetFill(), whose signal also tells
 * QML of the new quality and colour.
 */
#include "ui/players/CircleSkill.h"

#include <numbers>

#include "platform/motion/ItemTween.h"

namespace {

constexpr double scoreBounceTime = 0.09;
constexpr double flashTime = 0.15;

/// The best sum there is; an unknown quality keeps the one before.
int most(int quality, CircleSkill::Scale scale, int before) {
  const bool isPlayer = scale == CircleSkill::Scale::PLAYER;
  switch (quality) {
    case CircleSkill::ATTACK:
      return isPlayer ? 200 : 400;
    case CircleSkill::MIDFIELD:
    case CircleSkill::DEFENSE:
      return isPlayer ? 200 : 800;
    case CircleSkill::GOAKEEPER:
      return 200;
    default:
      return before;
  }
}

}  // namespace

void CircleSkill::SetupSkillCircle(int quality, int sum, bool animate, Scale scale, double delay) {
  CancelTweens();
  // An animated setup with the same quality and sum doesn't start the ring again from empty; it
  // goes straight to its end.
  const bool isNews = std::exchange(quality_, quality) != quality || value_ != sum;
  value_ = sum;
  most_ = most(quality, scale, most_);
  isDominant_ = true;
  if (animate && isNews) return PrepareAnimations(delay);
  SetFill(FillTo());
  ScoreBounce();
}

double CircleSkill::FillTo() const {
  const int best = public_skill_circle_max_value >= 1 ? public_skill_circle_max_value : most_;
  return std::clamp(double(value_) / best, 0.0, 1.0);
}

void CircleSkill::SetFill(double share) {
  fill_ = share;
  Q_EMIT changed();
}

void CircleSkill::PrepareAnimations(double delay) {
  const double end = FillTo();
  // A hundredth of a second for each point, so 150 of 200 takes 1.5 seconds; a full ring takes one
  // second, however large the sum.
  const double seconds = end == 1 ? 1 : std::max(0, value_) * 0.01;
  SetFill(0);
  if (enableFlash) scoreLabel->setLocalScale(0);
  tween::value(*this, 0, end, seconds, [this](double share) { SetFill(share); })
      .delay(delay)
      .ease(ease::inOutQuad)
      .onEnd([this] { FlashEffect(); });
  tween::after(*this, delay, [this] { ScoreBounce(); });
}

void CircleSkill::ScoreBounce() {
  scoreLabel->setText(value_ != 0 ? QString::number(value_) : "-");
  if (enableFlash) tween::scaleTo(*scoreLabel, 1, scoreBounceTime).ease(ease::outExpo);
}

/// Where the ring has come to.
void CircleSkill::FlashEffect() {
  if (value_ <= 0 || !enableFlash) return;
  const double angle = fill_ * 2 * std::numbers::pi;
  flashObject->setLocalPosition(QPointF(std::sin(angle), std::cos(angle)) * width() / 2);
  flashObject->setActive(true);
  flashObject->setLocalScale(0);
  tween::scaleTo(*flashObject, 1, flashTime).pingPong(1).onEnd([this] { flashObject->setActive(false); });
}

void CircleSkill::SetColors(bool dominant) {
  isDominant_ = dominant;
  Q_EMIT changed();
}

void CircleSkill::CancelTweens() {
  tweens().cancel(*this);
  tweens().cancelCalls(*this);
  tweens().cancel(*scoreLabel);
  tweens().cancel(*flashObject);
  // A cancelled tween may have stopped halfway, so the flash and the number get their resting
  // state by hand.
  flashObject->setActive(false);
  scoreLabel->setLocalScale(1);
}
