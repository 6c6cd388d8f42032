#include "club/identity/SettingsChangeClub_ModalContent.h"

#include "app/AccountClosing_ModalContent.h"

void SettingsChangeClub_ModalContent::Set(const ChangeClubModal& change) {
  const auto confirm = [this] {
    Close();
    openModal(AccountClosingModal{AccountClosingModal::ConfirmType::RESTART});
  };
  for (MainButton* button : {buttonConfirmFree, buttonConfirmZarvo}) button->ButtonClick = confirm;
  buttonCancel->ButtonClick = [this] { Close(); };
  buttonConfirmFree->setActive(change.price == 0);
  buttonConfirmZarvo->setActive(change.price > 0);
  buttonConfirmZarvo->SetLabelZarvo(change.price);
}
