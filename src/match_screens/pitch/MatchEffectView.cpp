#include "match_screens/pitch/MatchEffectView.h"

#include <QRandomGenerator>

#include "platform/motion/ItemTween.h"

namespace {

constexpr double outside = 1200;       // from the middle
constexpr double besideTheEdge = 126;  // a card's middle: what happens on the pitch stays in sight
constexpr double cardScale = 0.45;

const char* poseOf(ShownEffect::PlayerAnimation animation) {
  using enum ShownEffect::PlayerAnimation;
  constexpr std::array annoyed{"FP_dissapointment_01", "FP_dissapointment_03", "FP_dissapointment_04",
                               "new_Dissapointments_b03"};
  switch (animation) {
    case GOAL:
      return "FP_celebration_04";
    case PENALTY_MISS:
      return "new_Dissapointments_b01";
    case YELLOW_CARD:
      return annoyed[QRandomGenerator::global()->bounded(int(annoyed.size()))];
    case RED_CARD:
      return "FP_dissapointment_02";
    default:
      return PlayerPoses::stone;
  }
}

void showIcon(Picture& picture, const char* icon) {
  picture.setActive(icon);
  if (icon) picture.setSprite(icon);
}

void showCard(LargeCardFace& card, const std::optional<ShownEffect::PlayerCard>& shown) {
  card.setActive(shown.has_value());
  if (!shown) return;
  tweens().cancel(card);
  card.setLocalScale(cardScale);
  card.setOpacity(1);
  card.ShowPlayer(*shown->player);
  card.ShowTimeOut(0, 0);
  card.model->SetPlayer(*shown->player);
  card.model->PlayerAnimPose(poseOf(shown->animation));
}

}  // namespace

void MatchEffectView::OnData(MatchEffectsPresenter& presenter) {
  presenter.OnEffectComes.add(*this, [this](const ShownEffect& effect) { Come(effect); });
  presenter.OnEffectGoes.add(*this, [this] { Go(); });
  presenter.OnEffectGone.add(*this, [this] { setActive(false); });
}

void MatchEffectView::Come(const ShownEffect& effect) {
  constexpr const char* whistle = "icons/whistle";
  const bool isCentered = effect.layout == ShownEffect::AnimationType::CENTER;
  showIcon(*leftImageComponent, isCentered ? nullptr : effect.icon);
  showIcon(*rightImageComponent, !isCentered && effect.hasWhistle ? whistle : nullptr);
  showIcon(*centerImageComponent, !isCentered ? nullptr : effect.hasWhistle ? whistle : effect.icon);
  showCard(*leftCard, effect.left);
  showCard(*rightCard, effect.right);
  ShowSubstitution(effect.effect == MatchEffect::SUBSTITUTION);
  if (effect.hasWhistle)
    Blow(isCentered ? *centerImageComponent : *rightImageComponent, MatchEffectsPresenter::animationInTime);

  setActive(true);
  setOpacity(0);
  const double seconds = MatchEffectsPresenter::animationInTime;
  const double wait = effect.effect == MatchEffect::GOAL ? 0.8 : 0;  // first one wants to see the ball in the net
  const double beside = width() / 2 - besideTheEdge;
  tween::fadeTo(*this, 1, seconds).delay(wait);
  const std::array ways{std::tuple(leftHolder, -outside, -beside), std::tuple(centerHolder, -outside, 0.0),
                        std::tuple(rightHolder, outside, beside)};
  for (const auto& [holder, from, to] : ways) {
    tweens().cancel(*holder);
    holder->setLocalPosition({from, 0});
    tween::moveXTo(*holder, to, seconds).ease(ease::outCubic).delay(wait);
  }
}

/// As if somebody blew it.
void MatchEffectView::Blow(Picture& whistle, double delay) {
  tweens().cancel(whistle);
  whistle.setTurn({0, 0, -12});
  tween::turnTo(whistle, {0, 0, 12}, 0.05).delay(delay).pingPong(8).onEnd([&whistle] { whistle.setTurn({}); });
  whistle.setLocalScale(1);
  tween::scaleTo(whistle, 1.25, 0.4).delay(delay).pingPong(1);
}

/// The player who leaves gets smaller and fades, the substitute grows; arrows move out and in with them.
void MatchEffectView::ShowSubstitution(bool isOne) {
  constexpr double delay = 0.5, seconds = 1.5;
  subArrowDown->setActive(isOne);
  subArrowUp->setActive(isOne);
  if (!isOne) return;
  constexpr double way = 50;
  for (const auto& [arrow, direction] : {std::pair(subArrowDown, -1), std::pair(subArrowUp, 1)}) {
    tweens().cancel(*arrow);
    const double middle = 100;
    arrow->setLocalPosition({arrow->localPosition().x(), middle - direction * way / 2});
    arrow->setOpacity(0);
    tween::fadeTo(*arrow, 1, 0.2).delay(delay);
    tween::moveYTo(*arrow, middle + direction * way / 2, seconds).ease(ease::inOutQuad).delay(delay);
  }
  tween::fadeTo(*leftCard, 0.5, seconds).ease(ease::inOutQuad).delay(delay);
  tween::scaleTo(*leftCard, 0.8 * cardScale, seconds).ease(ease::inOutQuad).delay(delay);
  tween::scaleTo(*rightCard, 1.1 * cardScale, seconds).ease(ease::inOutQuad).delay(delay);
}

void MatchEffectView::Go() {
  const double seconds = MatchEffectsPresenter::animationOutTime;
  tween::fadeTo(*this, 0, seconds);
  tween::moveXTo(*leftHolder, -outside, seconds).ease(ease::inCubic);
  tween::moveXTo(*centerHolder, outside, seconds).ease(ease::inCubic);
  tween::moveXTo(*rightHolder, outside, seconds).ease(ease::inCubic);
}
