/*
 * Fills the promotion modal and plays its entrance in two stages. Set writes the texts, hides the
 * parts that are to appear and scales up leagueLevelObj; the end of that tween calls Celebrate,
 * which reveals the rest with sound, sparks and confetti.
 */
#include "competitions/celebrations/LeagueLevelUp_ModalContent.h"

#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"

void LeagueLevelUp_ModalContent::Set(const LeagueLevelUpModal& promotion) {
  team->showCheering(ownKit());
  team->captain->PlayerPose("lifts_cup");
  badge->setSprite(promotion.badge);
  leagueLevelValueLabel->setText(promotion.level);
  congratsLabel->setText(text("Staff/Staff_modals/promotion_congrats"));
  closeBtn->ButtonClick = [this] { Close(); };
  // The list needs one pointer type, hence the cast of the label.
  for (SceneItem* part : {imagesCanvasGroup, starsCanvasGroup, static_cast<SceneItem*>(leagueLevelHeaderLabel)})
    part->setOpacity(0);
  for (SceneItem* part : {leagueLevelObj, static_cast<SceneItem*>(leagueLevelValueLabel)}) part->setLocalScale(0);
  // Celebrate begins 0.4 + 0.2 = 0.6 seconds after Set.
  tween::scaleTo(*leagueLevelObj, 1, 0.2).delay(0.4).ease(ease::outBack).onEnd([this] { Celebrate(); });
}

void LeagueLevelUp_ModalContent::Celebrate() {
  sounds().youthCardsAwesome.Play();
  tween::fadeTo(*leagueLevelHeaderLabel, 1, 0.3);
  tween::scaleTo(*leagueLevelValueLabel, 1, 0.5).delay(0.8).ease(ease::outElastic);
  // Falls into the growth of the level, which runs from 0.8 to 1.3 seconds.
  tween::after(*this, 0.9, [this] {
    sparks->setActive(true);
    copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  });
  tween::fadeTo(*imagesCanvasGroup, 1, 1.2);
  tween::fadeTo(*starsCanvasGroup, 1, 1.2).delay(0.2);
}
