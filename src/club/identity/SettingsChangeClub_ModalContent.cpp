#include "club/identity/SettingsChangeClub_ModalContent.h"

#include "core/config/PageState.h"
#include "ui/navigation/PageManager.h"

void SettingsChangeClub_ModalContent::Set(const ChangeClubModal& change) {
  const auto confirm = [this] {
    Close();
    PageManager::Instance().ShowPage(PageState::Page_ClubCreate, {}, false);
  };
  for (MainButton* button : {buttonConfirmFree, buttonConfirmZarvo}) button->ButtonClick = confirm;
  buttonCancel->ButtonClick = [this] { Close(); };
  buttonConfirmFree->setActive(change.price == 0);
  buttonConfirmZarvo->setActive(change.price > 0);
  buttonConfirmZarvo->SetLabelZarvo(change.price);
}
