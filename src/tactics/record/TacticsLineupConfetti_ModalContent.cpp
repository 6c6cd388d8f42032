/*
 * Plays the celebration in two stages. Set fills in the strength and the cheering players and
 * hides the parts that will appear; once the first of them has grown, Celebrate starts the
 * confetti and brings in the rest.
 */
#include "tactics/record/TacticsLineupConfetti_ModalContent.h"

#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"

void TacticsLineupConfetti_ModalContent::Set(const TacticsLineupConfettiModal& record) {
  sounds().youthCardsAwesome.Play();
  tacticsLineValueLabel->setText(UtilityFunctions::FormatNumber(record.strength));
  const std::array models{first, second};
  for (std::size_t i = 0; i < models.size(); ++i) {
    // With a single star the second model is switched off and left without a player.
    models[i]->setActive(i < record.stars.size());
    if (i >= record.stars.size()) continue;
    models[i]->SetPlayer(record.stars[i]);
    models[i]->PlayerPose("arms_up");
  }
  confirmButton->ButtonClick = [this] { Close(); };
  tacticsLineupHeaderLabel->setOpacity(0);
  // The cast gives the list one element type, as the button's own type differs.
  for (SceneItem* part : {static_cast<SceneItem*>(confirmButton), leagueLevelObj, glowObj}) part->setLocalScale(0);
  tween::scaleTo(*leagueLevelObj, 1, 0.2).delay(0.4).ease(ease::outBack).onEnd([this] { Celebrate(); });
}

void TacticsLineupConfetti_ModalContent::Celebrate() {
  if (auto* confetti = copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)) {
    confetti->StartEmission();
  }
  tween::fadeTo(*tacticsLineupHeaderLabel, 1, 0.3);
  tween::scaleTo(*tacticsLineValueLabel, 1.15, 0.5).ease(ease::punch).delay(0.4);
  tween::scaleTo(*glowObj, 1, 0.6).ease(ease::outElastic).delay(0.3);
  // Comes last, about 1.6 seconds after Set: 0.4 and 0.2 for the first part, then 1 more.
  tween::scaleTo(*confirmButton, 1, 0.5).ease(ease::outElastic).delay(1);
}
