/*
 * Lets the manager's name be edited and sends it. Set fills the field with the present name, and
 * both the confirm button and submitting the field lead to Submit, which goes through sendChange
 * and stores the name only when it was granted.
 */
#include "club/identity/SettingsChangeName_ModalContent.h"

#include "account/ChosenName.h"
#include "account/DataManager.h"
#include "club/identity/sendChange.h"

void SettingsChangeName_ModalContent::Set(const ChangeNameModal& change) {
  OnNameChange_ = change.onNameChange;
  managerPicture->SetPicture(DataManager::Instance().USERID);
  inputField->setText(DataManager::Instance().User.managerName);
  inputField->onSubmit.add(*this, [this] { Submit(); });
  buttonCancel->ButtonClick = [this] { Close(); };
  buttonConfirm->ButtonClick = [this] { Submit(); };
  inputField->focus();
}

void SettingsChangeName_ModalContent::Submit() {
  const QString name = inputField->name();
  // An empty or unchanged name closes the window without a call.
  if (name == DataManager::Instance().User.managerName || name.isEmpty()) return Close();
  sendChange(*buttonConfirm, *errorText, {"user/set-manager-name", {{"manager_name", name}}},
             [name, onNameChange = OnNameChange_](const Json&) {
               ChosenName::forget();
               DataManager& state = DataManager::Instance();
               state.Club.managerName = state.User.managerName = name;
               onNameChange();
             });
}
