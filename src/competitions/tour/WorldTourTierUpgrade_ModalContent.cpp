/*
 * Plays the rise to a new level as one timed sequence. Set hides the parts, shows the level below
 * and brings in the header and the badge; after 1.3 seconds Celebrate swaps in the new level with
 * sound, glow and confetti. The button that closes the modal grows last, 1.4 seconds after that.
 */
#include "competitions/tour/WorldTourTierUpgrade_ModalContent.h"

#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"

void WorldTourTierUpgrade_ModalContent::SetupRank(WorldTourTier tier) {
  badge->setSprite(badgeOf(tier));
  rankLabel->setText(nameOf(tier));
}

void WorldTourTierUpgrade_ModalContent::Set(const WorldTourTierUpgradeModal& reached) {
  confirmButton->setLocalScale(0);
  confirmButton->ButtonClick = [this] { Close(); };
  // ROOKIE has no level below, and 0 would index the table of names out of range, so it starts
  // from itself.
  SetupRank(WorldTourTier(std::max(1, int(reached.tier) - 1)));
  glow->setLocalScale(0);
  header->setOpacity(0);
  rankObj->setLocalScale(0);
  tween::fadeTo(*header, 1, 0.3);
  tween::scaleTo(*rankObj, 1, 0.5).ease(ease::outBack);
  tween::after(*this, 0.6, [] { sounds().teamSelectShritExplode.Play(); });
  tween::after(*this, 0.8, [] { sounds().youthCardsAwesome.Play(); });
  // The level is copied, because reached is only a reference and may be gone by then.
  tween::after(*this, 1.3, [this, tier = reached.tier] { Celebrate(tier); });
}

void WorldTourTierUpgrade_ModalContent::Celebrate(WorldTourTier tier) {
  sounds().trainingExplosion.Play();
  SetupRank(tier);
  tween::scaleTo(*rankObj, 1.25, 0.22).ease(ease::outExpo).pingPong(1);
  tween::scaleTo(*glow, 1, 0.6).ease(ease::outElastic);
  if (auto* confetti = copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)) {
    confetti->StartEmission();
  }
  tween::scaleTo(*confirmButton, 1, 0.5).delay(1.4).ease(ease::outElastic);
}
