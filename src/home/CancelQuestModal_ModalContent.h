#pragma once

#include "home/DailyQuest.h"
#include "ui/modals/ModalConfig.h"

/// Asks whether a quest is to be skipped, and takes it away then.
class CancelQuestModal_ModalContent : public ModalContent {
  Q_OBJECT
  QML_NAMED_ELEMENT(CancelQuestModal_ModalContentBehaviour)
  WIDGET(MainButton, confirmButton)
  WIDGET(MainButton, cancelButton)
  WIDGET(MainButton, closeButton)

 public:
  explicit CancelQuestModal_ModalContent(QQuickItem* parent = nullptr) : ModalContent(parent) {}

  void Set(const PageOptions& arguments) override;

 private:
  void DeleteQuest();
  void OnDataSuccess(const Json& reply);

  QPointer<DailyQuest> dailyQuest_;
};
