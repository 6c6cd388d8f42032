/*
 * Plays the celebration of a club: the public StartIn overloads put a Celebration from the
 * template into the given place, and Start sets its words and launches the shirts, the captain,
 * the sounds and the confetti side by side. The end does not wait for the animations; a separate
 * timer calls onEnd after three seconds.
 */
#include "first_steps/welcome/Celebration.h"

#include "app/LoginManager.h"
#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "platform/scene/childrenOf.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "ui/widgets/clubs/ShirtPicture.h"

void Celebration::StartIn(SceneItem& place, const Zarvo::Club& club) {
  // The manager's name goes through RichText::plain because welcome takes it with setText, unlike
  // clubName, which uses setPlainText.
  StartIn(place,
          Celebrated{.club = club.name,
                     .kit = club.kit,
                     .words = text("Users/Welcome manager").replace("[manager]", RichText::plain(club.managerName)),
                     .onEnd = [] { LoginManager::Instance().ClubLoaded(); }});
}

void Celebration::StartIn(SceneItem& place, const Celebrated& event) {
  place.setActive(true);
  if (auto* celebration = qobject_cast<Celebration*>(fillWithTemplate("Celebration", &place)))
    celebration->Start(event);
}

void Celebration::Start(const Celebrated& event) {
  clubName->setPlainText(event.club.toUpper());
  welcome->setText(event.words);
  StartParticles(event.kit);
  StartPlayerAnimation(event.kit);
  ConfirmTweens(event.onEnd);
}

void Celebration::StartParticles(const std::optional<Zarvo::ClubKit>& kit) {
  for (ShirtPicture* shirt : childrenOf<ShirtPicture>(*shirts)) {
    shirt->setKit(kit);
    // Read before the shirt is moved to the origin, since this is where it has to fly back to.
    const QPointF place = shirt->localPosition();
    shirt->setLocalPosition({});
    shirt->setLocalScale(0.1);
    tween::moveTo(*shirt, place, 0.62).ease(ease::outExpo);
    tween::scaleTo(*shirt, 1, 0.62).ease(ease::outExpo);
  }
  tween::turnTo(*effect1, {0, 0, 180}, 0.8);
  // After the swing to double size the effect shrinks away and is then switched off.
  tween::scaleTo(*effect1, 2, 0.2).pingPong(1).onEnd([this] {
    tween::scaleTo(*effect1, 0, 0.1).onEnd([this] { effect1->setActive(false); });
  });
}

void Celebration::StartPlayerAnimation(const std::optional<Zarvo::ClubKit>& kit) {
  Zarvo::Player captain = ScriptForDefaultZarvoSelectionModel::Player();
  // The default model brings its own look; only the kit is replaced by the club's.
  captain.appearance->kit = kit;
  teamPlayerModelHeld->SetPlayer(captain);
  teamPlayerModelHeld->PlayerAnimPoseShifted("FP_celebration_06", 0.2);
  tween::after(*this, 0.3, [] { sounds().teamSelectFistPumpYeah.Play(); });
}

void Celebration::ConfirmTweens(const std::function<void()>& onEnd) {
  SoundManager::Instance().AlterMusicLoudness(1, 0.08);
  confetti->StartEmission();
  tween::after(*this, 1, [] { sounds().nextMatchLandingOnHomeAfterLogin.PlayWithFadeOut(6, 4); });
  tween::after(*this, 3, onEnd);
}
