/*
 * Fills the modal for a club that enters a league and starts its effects on a timeline: confetti
 * at once, two sounds, then a particle burst. Its button closes the modal and goes on to the next
 * match.
 */
#include "competitions/celebrations/LeagueUnlocked_ModalContent.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"
#include "ui/navigation/leaveFor.h"

void LeagueUnlocked_ModalContent::Set(const LeagueUnlockedModal&) {
  StartAnimation();
  // The placeholder in the translated text gives way to a sprite tag.
  header->setText(text("Staff/Postmatch/firstwin_enterleague").replace("[level]", "<sprite=32>"));
  bodyText->setText(text("Matches/NextMatch/Nullleaguetext2"));
  team->showCheering(ownKit());
  closeModal->ButtonClick = [this] {
    Close();
    leaveFor(PageState::Page_Next_Match);
  };
}

void LeagueUnlocked_ModalContent::StartAnimation() {
  if (auto* confetti = copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)) {
    confetti->StartEmission();
  }
  // These two sounds play even if the modal is closed before.
  tween::after(PageManager::Instance(), 0.6, [&] { sounds().teamSelectShritExplode.Play(); });
  tween::after(PageManager::Instance(), 0.8, [&] { sounds().youthCardsAwesome.Play(); });
  // Tied to the modal, unlike the two sounds before, because it plays confettiParticle, which is
  // the modal's own widget.
  tween::after(*this, 1.3, [&] {
    confettiParticle->play();
    sounds().trainingExplosion.Play();
  });
}
