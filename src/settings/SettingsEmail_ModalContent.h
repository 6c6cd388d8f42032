#pragma once

#include "platform/items/InputField.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

struct SettingsEmailModal {
  static constexpr auto modal = "SettingsEmail_ModalContent";
  QString email;
  Callback<> onChanged;
};

/// Where the user can be reached. The server decides what is an address.
class SettingsEmail_ModalContent : public SceneItem, public ModalContent<SettingsEmailModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SettingsEmail_ModalContentBehaviour)
  WIDGET(InputField, inputField)
  WIDGET(Label, errorText)
  WIDGET(MainButton, buttonConfirm)
  WIDGET(MainButton, buttonCancel)

 public:
  void Set(const SettingsEmailModal& opened) override;

 private:
  void SubmitData();

  SettingsEmailModal opened_;
};
