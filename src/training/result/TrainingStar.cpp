/*
 * Plays one player's part in the result show, in steps that the overlay calls one after another.
 * SetPlayer must come first, as the later steps use the player it keeps.
 */
#include "training/result/TrainingStar.h"

#include "core/sound/SoundConfig.h"
#include "core/util/SpriteHelper.h"
#include "platform/motion/ItemTween.h"
#include "training/result/TrainedSquad.h"

void TrainingStar::SetPlayer(const Zarvo::Player& trained) {
  trained_ = trained;
  // The sums already include the training, so the gains are taken off until ShowGains puts the
  // full values on the card.
  card->GenerateCardInfo(withSumsChanged(trained, -1));
  card->ToggleCollider(false);  // the show goes on by itself
  card->setOpacity(0);
  gainBox->setOpacity(0);
  gainLabel->setText("+" + QString::number(totalGain(trained)) + SpriteHelper::TRAINING_GAIN);
}

void TrainingStar::Appear(std::function<void()> onLanding) {
  card->setLocalScale(2);
  tween::fadeTo(*card, 1, 0.2);
  // Lands 0.25 seconds after the start, and only then are the flash and the caller's effect set
  // off.
  tween::scaleTo(*card, 1, 0.15).ease(ease::outBack).delay(0.1).onEnd([this, onLanding = std::move(onLanding)] {
    flash->setOpacity(1);
    tween::scaleTo(*flash, 2, 0.1).ease(ease::outQuad);
    tween::fadeTo(*flash, 0, 0.25).ease(ease::inQuad);
    onLanding();
  });
}

void TrainingStar::StartFlex() {
  sounds().trainingFlexmanAppears.Play();
  flexMan->StartFlex(totalGain(trained_), {trained_.isGoalkeeper ? card->goalCircle : card->highCircle});
}

void TrainingStar::ShowGains() {
  card->ShowPlayer(trained_, true);
  card->ShowGains(trained_);
}

void TrainingStar::ShowGainBox() {
  gainBox->setLocalScale(0.4);
  tween::fadeTo(*gainBox, 1, 0.2);
  tween::scaleTo(*gainBox, 1, 0.35).ease(ease::outBack);
}
