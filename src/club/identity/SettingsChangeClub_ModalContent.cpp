#include "club/identity/SettingsChangeClub_ModalContent.h"

void SettingsChangeClub_ModalContent::Set(const ChangeClubModal& change) {
  const auto confirm = [onChangeClub = change.onChangeClub] {
    Modal::Instance().Hide();
    if (onChangeClub) onChangeClub();
  };
  for (MainButton* button : {buttonConfirmFree, buttonConfirmZarvo}) button->ButtonClick = confirm;
  for (MainButton* button : {buttonCancel, buttonClose}) button->ButtonClick = [] { Modal::Instance().Hide(); };
  buttonConfirmFree->setActive(change.price == 0);
  buttonConfirmZarvo->setActive(change.price > 0);
  buttonConfirmZarvo->SetLabelZarvo(change.price);
}
