/*
 * Plays the celebration of a reached level on a timeline that starts in Set(). Set() fills the
 * window, hides what is to appear, and schedules StartAnimation() and the lighting of the medal.
 * StartAnimation() counts its own delays from 1.4 seconds on, so a change there shifts confetti,
 * sounds and bursts against the medal. The button is locked until the very end.
 */
#include "club/achievements/AchievementUnlocked_ModalContent.h"

#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "core/util/LocalizeHelper.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "services/reports/Orvane_Analytics.h"
#include "ui/effects/ConfettiController.h"
#include "ui/effects/ParticleSpawner.h"

void AchievementUnlocked_ModalContent::Set(const AchievementUnlockedModal& achievement) {
  constexpr double untilLit = 2.5;  // seconds
  const auto& [type, level, maxLevel] = achievement;
  Orvane_Analytics::LogFirebaseAcheivementEvent(type);
  // From level 2 on the medal shows the new level at once, as 2 of 3 is already lit.
  medal->show(type, level > 1 ? level : 0, maxLevel);  // the first level is dark until it lights up
  achName->setText(LocalizeHelper::AchievementsTitle(type));
  for (PlayerModel* player : {leftPlayer, rightPlayer}) {
    player->RandomizeModel();
    player->SetShirtOnActivePlayer(ownKit());
    player->PlayerPose("arms_up");
  }
  closeModal->setOpacity(0);
  closeModal->SetInteractable(false);
  closeModal->ButtonClick = [this] { Close(); };

  for (SceneItem* part : std::initializer_list<SceneItem*>{medal, header, banner, glowObj}) part->setLocalScale(0);
  tween::scaleTo(*medal, 1, 0.3).delay(0.4).ease(ease::outBack);
  tween::scaleTo(*banner, 1, 0.9).delay(0.6).ease(ease::outExpo);
  tween::scaleTo(*header, 1, 1).delay(0.6).ease(ease::outElastic);
  tween::after(*this, 1.4, [this] { StartAnimation(); });
  // The achievement is captured by value, because the parameter is only a reference and this runs
  // 2.5 seconds later.
  tween::after(*this, untilLit, [this, achievement] {
    medal->show(achievement.type, std::max(1, achievement.reachedLevel), achievement.maxLevel);
  });
}

void AchievementUnlocked_ModalContent::Burst() {
  ParticleSpawner::StaticSpawner(*medal, nullptr, ParticleType::Plus, 12, 0.5, EffectType::Flash, true);
}

void AchievementUnlocked_ModalContent::StartAnimation() {
  copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  tween::after(*this, 0.6, [] { sounds().teamSelectShritExplode.Play(); });
  tween::after(*this, 0.8, [] { sounds().youthCardsAwesome.Play(); });
  // Starts at 1.4 + 1.1 = 2.5 seconds, together with the medal's light; the bursts come at 2.1 and
  // 2.7.
  tween::scaleTo(*glowObj, 1, 0.6).delay(1.1).ease(ease::outElastic);
  tween::after(*this, 0.7, [this] { Burst(); });
  tween::after(*this, 1.3, [this] {
    sounds().trainingExplosion.Play();
    Burst();
  });
  // Fading starts at 3.6 seconds, and taps count from 3.8 on, once the button is fully visible.
  tween::fadeTo(*closeModal, 1, 0.2).delay(2.2).onEnd([this] { closeModal->SetInteractable(true); });
}
