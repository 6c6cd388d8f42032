#pragma once

#include "platform/items/Label.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// A message with one button, which closes it: an error, a lost connection, something that is still to come.
struct MessageModal {
  const char* modal = "DataError_MoadalContent";  // others have words of their own
  std::optional<QString> words = {};
  bool leadsToNextMatch = false;
  QString details = {};  // in small print; another message that only differs there says nothing new
};

class DataError_MoadalContent : public SceneItem, public ModalContent<MessageModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(DataError_MoadalContentBehaviour)
  WIDGET(MainButton, buttonClose)
  WIDGET(Label, errorMsg)

 public:
  void Set(const MessageModal& message) override;
  void Close() override;
  bool IsMessage() const override { return true; }
  bool Tells(const MessageModal& message) const override;
  /// Without a message it is the connection that is missing.
  void SetErrorMessge(const QString& message);

 private:
  MessageModal message_;
};

struct ExitAppModal {
  static constexpr auto modal = "ExitApp_ModalContent";
};

class ExitApp_ModalContent : public SceneItem, public ModalContent<ExitAppModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ExitApp_ModalContentBehaviour)
  WIDGET(Label, textLabel)
  WIDGET(MainButton, exitBtn)
  WIDGET(MainButton, cancelBtn)
  WIDGET(MainButton, buttonClose)

 public:
  void Set(const ExitAppModal&) override;
};

/// A question that the user answers with yes or no.
struct ConfirmModal {
  static constexpr auto modal = "ConfirmModal_ModalContent";
  QString term;
  ModalConfig::Action onConfirm;
  ModalConfig::Action onCancel = {};
  qint64 price = 0;  // credits
};

class ConfirmModal_ModalContent : public SceneItem, public ModalContent<ConfirmModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ConfirmModal_ModalContentBehaviour)
  WIDGET(Label, mainLabel)
  WIDGET(MainButton, confirmButton)
  WIDGET(MainButton, cancelButton)
  WIDGET(MainButton, closeButton)

 public:
  using Action = ModalConfig::Action;

  void Set(const ConfirmModal& question) override;
  /// The message is a term. Cancelling and closing both count as no.
  void SetContent(const QString& message, const Action& onConfirm, const Action& onCancel);
};
