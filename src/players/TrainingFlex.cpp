/*
 * Plays one timed sequence that StartFlex lays out in advance: the person and the cone appear, the
 * training points pop up, and at 2.2 seconds both parts fade while SendExperience sends particles
 * to the grown skills.
 */
#include "players/TrainingFlex.h"

#include "core/util/SpriteHelper.h"
#include "platform/motion/ItemTween.h"
#include "ui/effects/ParticleSpawner.h"

void TrainingFlex::StartFlex(int training, const std::vector<SceneItem*>& grown) {
  constexpr double comesFrom = 90;  // canvas units below his place
  setActive(true);
  trainingLabel->setText("+" + QString::number(training) + SpriteHelper::TRAINING_POINTS);
  trainingLabel->setLocalScale(0);
  tween::scaleTo(*trainingLabel, 1, 0.25).ease(ease::outBack).delay(0.8);

  // His place is read before he is shifted down, so that the rise ends where the scene had put
  // him.
  const double place = personCanvas->localPosition().y();
  personCanvas->setLocalPosition({personCanvas->localPosition().x(), place - comesFrom});
  tween::moveYTo(*personCanvas, place, 0.5).ease(ease::outBack).delay(0.25);
  tween::scaleTo(*personCanvas, 1.08, 0.18).ease(ease::inOutQuad).pingPong(2).delay(1.1);  // muscles are shown
  Show(*personCanvas, 0.25, 0.3);
  Show(*cone, 0.3, 0.5);

  // The goals may be destroyed during the wait of 2.2 seconds. A QPointer then turns null, and
  // SendExperience passes over it.
  const std::vector<QPointer<SceneItem>> goals(grown.begin(), grown.end());
  tween::after(*this, experienceFlies, [this, goals] { SendExperience(goals); });
}

void TrainingFlex::Show(SceneItem& part, double after, double seconds) {
  part.setOpacity(0);
  tween::fadeTo(part, 1, seconds).delay(after);
  // This fade waits for the same moment as SendExperience, so person and cone vanish as the
  // experience leaves.
  tween::fadeTo(part, 0, 0.2).delay(experienceFlies);
}

void TrainingFlex::SendExperience(const std::vector<QPointer<SceneItem>>& grown) {
  constexpr int sprites = 3;  // for each
  ParticleSpawner::StaticSpawner(*personCanvas, nullptr, ParticleType::Plus, 0, 0, EffectType::Flash, true);
  for (const QPointer<SceneItem>& goal : grown) {
    if (goal) ParticleSpawner::StaticSpawner(*this, goal, ParticleType::TrainingTi, sprites, flight);
  }
}
