#include "settings/SettingsEmail_ModalContent.h"

#include "club/identity/sendChange.h"

void SettingsEmail_ModalContent::Set(const SettingsEmailModal& opened) {
  opened_ = opened;
  inputField->setText(opened.email);
  inputField->onSubmit.add(*this, [this] { SubmitData(); });
  buttonCancel->ButtonClick = [this] { Close(); };
  buttonConfirm->ButtonClick = [this] { SubmitData(); };
  inputField->focus();
}

void SettingsEmail_ModalContent::SubmitData() {
  const QString email = inputField->text().trimmed();
  if (email == opened_.email || email.isEmpty()) return Close();
  sendChange(*buttonConfirm, *errorText, {"user/set-user-email", {{"email", email}}},
             [onChanged = opened_.onChanged](const Json&) { onChanged(); });
}
