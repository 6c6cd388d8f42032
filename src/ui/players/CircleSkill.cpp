#include "ui/players/CircleSkill.h"

#include <numbers>

#include "platform/motion/ItemTween.h"

namespace {

constexpr double scoreBounceTime = 0.09;
constexpr double flashTime = 0.15;
constexpr double restartDelay = 0.2;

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
  const bool isNews = std::exchange(quality_, quality) != quality || value_ != sum;
  value_ = sum;
  most_ = most(quality, scale, most_);
  isDominant_ = true;
  if (animate && isNews) return PrepareAnimations(delay);
  setFill(fillTo());
  ScoreBounce();
}

void CircleSkill::SetSkillCirle(const Zarvo::Player& player) {
  const auto& [attack, midfield, defence, goalkeeping] = player.skillSum;
  const auto show = [this](int quality, int sum) { SetupSkillCircle(quality, sum, false, Scale::PLAYER); };
  if (player.isGoalkeeper) return show(GOAKEEPER, goalkeeping);
  if (attack > defence && attack > midfield) return show(ATTACK, attack);
  if (midfield < defence || attack >= midfield) return show(DEFENSE, defence);
  show(MIDFIELD, midfield);
}

double CircleSkill::fillTo() const {
  const int best = public_skill_circle_max_value >= 1 ? public_skill_circle_max_value : most_;
  return std::clamp(double(value_) / best, 0.0, 1.0);
}

void CircleSkill::setFill(double share) {
  fill_ = share;
  Q_EMIT changed();
}

void CircleSkill::PrepareAnimations(double delay) {
  const double end = fillTo();
  const double seconds = end == 1 ? 1 : std::max(0, value_) * 0.01;
  setFill(0);
  if (enableFlash) scoreLabel->setLocalScale(0);
  tween::value(*this, 0, end, seconds, [this](double share) { setFill(share); })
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
  flashObject->setLocalScale(0);
  tween::scaleTo(*flashObject, 1, flashTime).pingPong(1);
}

void CircleSkill::SetColors(bool dominant) {
  isDominant_ = dominant;
  Q_EMIT changed();
}

void CircleSkill::StartCircles(Scale scale) {
  most_ = most(quality_, scale, most_);
  isDominant_ = true;
  StartCirclesNoColors();
}

void CircleSkill::StartCirclesNoColors() {
  CancelTweens();
  PrepareAnimations(restartDelay);
}

void CircleSkill::CancelTweens() {
  tweens().cancel(*this);
  tweens().cancelCalls(*this);
  tweens().cancel(*scoreLabel);
  tweens().cancel(*flashObject);
  flashObject->setLocalScale(0);
  scoreLabel->setLocalScale(1);
}

void CircleSkill::BlankCircles(bool showDash) {
  CancelTweens();
  if (showDash) scoreLabel->setText("-");
  quality_ = NONE;
  isDominant_ = false;
  setFill(0);
}

void CircleSkill::showRim(bool isShown) {
  hasRim_ = isShown;
  flashObject->setActive(isShown);
  Q_EMIT changed();
}

void CircleSkill::Reset() {
  constexpr double seconds = 0.1;
  CancelTweens();
  tween::value(*this, fill_, 0, seconds, [this](double share) { setFill(share); }).ease(ease::inOutQuad);
}
