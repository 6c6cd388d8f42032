/*
 * Edits the e-mail address in a modal: Set() fills and wires it, SubmitData() sends what was
 * typed.
 */
#include "club/settings/SettingsEmail_ModalContent.h"

#include "club/identity/sendChange.h"

void SettingsEmail_ModalContent::Set(const SettingsEmailModal& opened) {
  opened_ = opened;
  inputField->setText(opened.email);
  inputField->onSubmit.add(*this, [this] { SubmitData(); });
  for (MainButton* button : {buttonCancel, buttonClose}) button->ButtonClick = [] { Modal::Instance().Hide(); };
  buttonConfirm->ButtonClick = [this] { SubmitData(); };
  inputField->focus();
}

void SettingsEmail_ModalContent::SubmitData() {
  const QString email = inputField->text().trimmed();
  // An empty or unchanged address closes the modal without a request.
  if (email == opened_.email || email.isEmpty()) return Modal::Instance().Hide();
  sendChange(*buttonConfirm, *errorText, {"user/set-user-email", {{"email", email}}},
             [onChanged = opened_.onChanged](const Json&) { onChanged(); });
}
