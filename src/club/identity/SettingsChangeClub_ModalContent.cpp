#include "club/identity/SettingsChangeClub_ModalContent.h"

#include "app/AccountClosing_ModalContent.h"

void SettingsChangeClub_ModalContent::Set(const ChangeClubModal&) {
  const auto confirm = [this] {
    Close();
    openModal(AccountClosingModal{AccountClosingModal::ConfirmType::RESTART});
  };
  for (MainButton* button : {buttonConfirmFree, buttonConfirmZarvo}) button->ButtonClick = confirm;
  buttonCancel->ButtonClick = [this] { Close(); };
  buttonConfirmZarvo->setActive(false);  // to begin anew costs nothing, whatever a change of the great club does
}
