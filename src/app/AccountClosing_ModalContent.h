#pragma once

#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// Closing the account, or starting it anew. The user is asked twice; after that nothing of him is left on the device,
/// and the program ends.
struct AccountClosingModal {
  static constexpr auto modal = "AccountClosing_ModalContent";
  enum class ConfirmType { CLOSE, RESTART };
  ConfirmType type;
  bool isClosed = false;  // already
};

class AccountClosing_ModalContent : public SceneItem, public ModalContent<AccountClosingModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(AccountClosing_ModalContentBehaviour)
  WIDGET(Label, mainLabel)
  WIDGET(MainButton, confirmButton)
  WIDGET(MainButton, cancelButton)
  WIDGET(MainButton, closeButton)

 public:
  void Set(const AccountClosingModal& asked) override;
  void Close() override;
  bool IsMessage() const override { return isClosed_; }

 private:
  static void CloseAccount(AccountClosingModal::ConfirmType type);

  bool isClosed_ = false;
};
