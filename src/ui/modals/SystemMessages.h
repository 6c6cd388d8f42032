#pragma once

#include "platform/Label.h"
#include "ui/widgets/MainButton.h"

/// A message with one button, which closes it: an error, a lost connection, something that is still to come.
class DataError_MoadalContent : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(DataError_MoadalContentBehaviour)
  WIDGET(MainButton, buttonClose)
  WIDGET(Label, errorMsg)

 public:
  explicit DataError_MoadalContent(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  /// Without a message it is the connection that is missing. With the redirect, closing leads to the next match.
  void SetErrorMessge(const QString& message, bool addRedirect = false);

 protected:
  void componentComplete() override;

 private:
  bool addRedirect_ = false;
};

class ExitApp_ModalContent : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ExitApp_ModalContentBehaviour)
  WIDGET(Label, textLabel)
  WIDGET(MainButton, exitBtn)
  WIDGET(MainButton, cancelBtn)
  WIDGET(MainButton, buttonClose)

 public:
  explicit ExitApp_ModalContent(QQuickItem* parent = nullptr) : SceneItem(parent) {}

 protected:
  void componentComplete() override;
};

/// A question that the user answers with yes or no.
class ConfirmModal_ModalContent : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ConfirmModal_ModalContentBehaviour)
  WIDGET(Label, mainLabel)
  WIDGET(MainButton, confirmButton)
  WIDGET(MainButton, cancelButton)
  WIDGET(MainButton, closeButton)

 public:
  using Action = std::function<void()>;

  explicit ConfirmModal_ModalContent(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  /// The message is a term. Cancelling and closing both count as no.
  void SetContent(const QString& message, Action onConfirm, Action onCancel);
};
