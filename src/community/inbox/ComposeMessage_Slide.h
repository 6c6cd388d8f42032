#pragma once

#include "community/inbox/MessageField.h"
#include "community/inbox/Sender.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/MainButton.h"

/// A message to another manager. He stands there; when he wrote first, his words stand above the answer.
class ComposeMessage_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ComposeMessage_SlideBehaviour)
  WIDGET(Sender, recipient)
  WIDGET(SceneItem, answered)
  WIDGET(Label, answeredText)
  WIDGET(MessageField, mailContent)
  WIDGET(MainButton, buttonCancel)
  WIDGET(MainButton, buttonSendMessage)
  WIDGET(SceneItem, messageSentOverlay)
  WIDGET(Label, messageStatusText)

 protected:
  void componentComplete() override;
  void OnShow() override;

 private:
  void SendMessage();
  void MessageSent();
  void MessageError();
  void ShowStatus(const char* term);

  QString userId_;
  qint64 clubId_ = 0;
};
