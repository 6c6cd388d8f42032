/*
 * Shows the strength of the team either at once, with SetStrength, or by counting from the old
 * value to the new one, with AnimateTeamStrength. Both keep the final value in shown_, by which
 * SetStrength knows whether there is anything to do.
 */
#include "tactics/page/LineUpStrength.h"

#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "platform/motion/ItemTween.h"
#include "ui/effects/ParticleSpawner.h"

void LineUpStrength::SetStrength(int value) {
  // For the same value a running count and the gain beside it are left alone.
  if (std::exchange(shown_, value) == value) return;
  tweens().cancel(*this);  // it may still be counting
  strength->setText(UtilityFunctions::FormatNumber(value));
  gain->setActive(false);
}

void LineUpStrength::AnimateTeamStrength(int from, int to, LessonGain lesson) {
  constexpr double gainIsSeen = 2.8;
  // Set before the count ends, so that SetStrength with the same target doesn't break it off.
  shown_ = to;
  (to > from ? sounds().tacticsPlayerLineupStrengthIncreased : sounds().tacticsPresetTacticsClickedNotBetter).Play();
  // A tween left from an earlier change would work against the new ones, such as a late fade that
  // hides the new gain.
  for (SceneItem* part : {static_cast<SceneItem*>(this), badge, gain, flare}) tweens().cancel(*part);
  flare->setOpacity(0);
  badge->setLocalScale(1);
  gain->setActive(to > from);
  tween::value(*this, from, to, Look::count() / 1000.0, [this](double now) {
    strength->setText(UtilityFunctions::FormatNumber(qRound(now)));
  }).ease(ease::outCubic);
  // A loss is counted down as well, but without gain, flare or particles.
  if (to <= from) return;

  strengthIntLabel->setText("+" + QString::number(to - from));
  gain->setOpacity(1);
  gain->setLocalScale(0.5);
  tween::scaleTo(*gain, 1, 0.2).ease(ease::outBack);
  if (!lesson.stays) tween::fadeTo(*gain, 0, 0.3).delay(gainIsSeen).onEnd([this] { gain->setActive(false); });
  tween::scaleTo(*badge, 1.2, 0.2).ease(ease::inQuad).onEnd([this] { tween::scaleTo(*badge, 1, 0.1); });
  Flare(1, 0.4);
  // The first flare is over after 0.4 + 0.1 = 0.5 seconds, so the second, starting at 0.6, doesn't
  // cut into it.
  if (lesson.shinesAgain) tween::after(*flare, 0.6, [this] { Flare(3, 0.6); });
  ParticleSpawner::StaticSpawner(*badge, nullptr, ParticleType::Plus, 0, 0.5, EffectType::Flash, true);
}

void LineUpStrength::Flare(double size, double seconds) {
  flare->setTurn({});
  flare->setLocalScale(1);
  tween::fadeTo(*flare, 1, 0.1).ease(ease::inCirc);
  tween::scaleTo(*flare, size, seconds).ease(ease::inQuad);
  tween::turnTo(*flare, {0, 0, 181}, seconds + 0.1).ease(ease::inQuad);
  tween::fadeTo(*flare, 0, 0.1).delay(seconds).ease(ease::inCirc);
}
