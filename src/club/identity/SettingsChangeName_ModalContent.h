/*
 * Declares the window for the manager's name, with its field, its two buttons and a line for
 * errors.
 */
#pragma once

#include "platform/Callback.h"
#include "platform/items/InputField.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/controls/MainButton.h"

/// What the manager is called.
class SettingsChangeName_ModalContent : public SceneItem, public ModalContent<ChangeNameModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SettingsChangeName_ModalContentBehaviour)
  WIDGET(ProfilePicture, managerPicture)
  WIDGET(InputField, inputField)
  WIDGET(Label, errorText)
  WIDGET(MainButton, buttonConfirm)
  WIDGET(MainButton, buttonCancel)

 public:
  void Set(const ChangeNameModal& change) override;

 private:
  // Shared by the confirm button and the input field.
  void Submit();

  // Kept from Set until Submit, which copies it into the handler for the reply.
  Callback<> OnNameChange_;
};
