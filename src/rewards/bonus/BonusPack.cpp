#include "rewards/bonus/BonusPack.h"

#include "platform/motion/ItemTween.h"

void BonusPack::Pop(const QString& text, int grade) {
  constexpr double delay = 0.25, popTime = 0.7;  // seconds
  setActive(true);
  label->setText(text);
  model->setGrade(grade);
  model->setLocalScale(0);
  label->setLocalScale(0);
  tween::scaleTo(*model, 1, popTime).delay(delay).ease(ease::outElastic);
  tween::scaleTo(*label, 1, popTime).delay(delay + 0.1).ease(ease::outElastic);
  tween::value(*model, -90, 0, 1.2,
               [this](double turn) {
                 model->setFacing({0, float(turn), 0});
               })
      .delay(delay)
      .ease(ease::outCubic);
}
