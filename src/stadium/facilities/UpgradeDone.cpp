#include "stadium/facilities/UpgradeDone.h"

#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"

void UpgradeDone::celebrate(std::function<void()> onRead) {
  label->setText(text("Clubs/Upgrade completed"));
  setActive(true);
  word->setOpacity(1);
  word->setLocalScale(4);
  copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  tween::scaleTo(*word, 1, 0.25).ease(ease::outBack).onEnd([this, onRead = std::move(onRead)] {
    tween::after(*this, 1.9, [this, onRead] {
      onRead();
      tween::fadeTo(*word, 0, 0.3);
    });
  });
}
