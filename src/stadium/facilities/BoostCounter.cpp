/*
 * Writes a boost with its sign and runs it from an old value to a new one, with particles and a
 * short pulse at the end.
 */
#include "stadium/facilities/BoostCounter.h"

#include "core/util/Numbers.h"
#include "platform/motion/ItemTween.h"
#include "ui/effects/ParticleSpawner.h"

void BoostCounter::Write(double perCent) {
  value->setText(UtilityFunctions::PerCent("+" + UtilityFunctions::FormatExactly(perCent, 2)));
}

void BoostCounter::Show(Boost boost, double perCent) {
  header->setTerm(termOf(boost));
  Write(perCent);
}

void BoostCounter::AnimateStadiumBoostValues(double start, double end) {
  Write(start);
  ParticleSpawner::StaticSpawner(QPointF(), value, ParticleType::Plus, 10, 0.3, EffectType::Flash2);
  // Steps between are whole numbers, only the end is exact: from 12 to 14.25 it shows 13 and 14,
  // then 14.25.
  tween::value(*this, start, end, 0.5, [this, end](double now) { Write(now == end ? end : std::round(now)); })
      .delay(0.4)
      .onEnd([this, start, end] {
        if (end == 0 || end == start) return;
        tween::scaleTo(*value, 1.1, 0.1).ease(ease::inOutCirc).pingPong(1);
      });
}
