/*
 * Offers two logins for finding an older club: each button closes the modal before it starts its
 * OldClub search, and the Google button shows only where Play Games is available.
 */
#include "first_steps/old_club/TeamSelectAlreadyHaveClub_ModalContent.h"

#include "first_steps/old_club/OldClub.h"
#include "services/accounts/GooglePlayGames.h"

void TeamSelectAlreadyHaveClub_ModalContent::Set(const TeamSelectAlreadyHaveClubModal&) {
  const auto bind = [this](MainButton& button, void (*findClub)()) {
    button.ButtonClick = [this, findClub] {
      Close();
      findClub();
    };
  };
  googleButton->setActive(OrvaneGames::GooglePlayGames::IsAvailable());
  bind(*googleButton, OldClub::findWithGamesService);
  bind(*facebookButton, OldClub::findWithNetwork);
}
