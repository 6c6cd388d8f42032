#pragma once

#include "home/DailyQuest.h"
#include "ui/modals/ModalContent.h"

/// Asks whether a quest is to be skipped, and takes it away then.
struct CancelQuestModal {
  static constexpr auto modal = "CancelQuestModal_ModalContent";
  DailyQuest& card;
};

class CancelQuestModal_ModalContent : public SceneItem, public ModalContent<CancelQuestModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(CancelQuestModal_ModalContentBehaviour)
  WIDGET(MainButton, confirmButton)
  WIDGET(MainButton, cancelButton)

 public:
  void Set(const CancelQuestModal& quest) override;

 private:
  void DeleteQuest();

  QPointer<DailyQuest> dailyQuest_;
};
